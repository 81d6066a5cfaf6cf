namespace HV;

/// <summary>A cup by its logo and name, with a lock while it is out of reach.</summary>
public sealed class CupItem : Component
{
    public Image icon = null!;
    public Label cupName = null!;
    public SceneObject locked = null!;

    /// <summary>Fills a row of cups; without any it is hidden.</summary>
    internal static void ShowAll(SceneObject row, IReadOnlyList<FACup> cups, Func<FACup, bool> isLocked)
    {
        row.SetActive(cups.Count > 0);
        ListRows.Fill<CupItem, FACup>(row, cups, (item, cup) => item.Show(cup, isLocked(cup)));
    }

    public void Show(FACup cup, bool isLocked)
    {
        Owner.SetActive(true);
        // the longer side is that of the template, whichever logo was here before
        FACupManager.MakeCupLogo(icon, cup, MathF.Max(icon.Rect.Size.X, icon.Rect.Size.Y));
        icon.color = isLocked ? Styles.ParseColor("faint") : Color.White;
        cupName.text = cup.Name;
        locked.SetActive(isLocked);
    }
}
