namespace HV;

/// <summary>A cup or a career to choose. The fewer there are, the higher the rows, and their logos grow with them.</summary>
public sealed class CompetitionRow : Component
{
    private const float Margin = 20, LargestLogo = 168;

    public ChoiceToggle toggle = null!;
    public Image icon = null!, pattern = null!;
    public Label title = null!;

    /// <param name="ornament">The name of the pattern for this kind of competition.</param>
    /// <param name="choose">Runs whenever the row becomes the chosen one.</param>
    public void Show(string name, EditableSpirit logo, string ornament, Action choose)
    {
        title.text = name;
        CompetitionLook.ShowLogo(icon, logo);
        pattern.sprite = GUICommonListItem.GetSpriteFromCache($"{ornament}_pattern");
        toggle.onChange.Clear();
        toggle.onChange.Add(on =>
        {
            pattern.color = on ? Styles.ParseColor("ink") : Color.White;
            if (on) choose();
        });
    }

    protected override void OnRectChanged()
    {
        var side = Math.Clamp(Owner.Rect.Size.Y - Margin, 0, LargestLogo);
        icon.Rect.SizeDelta = new Vector2(side);
        title.Rect.Fill(side + 2 * Margin, 4, 5 * Margin, 4);
    }
}
