namespace HV;

/// <summary>All formations as diagrams, to choose one.</summary>
public sealed class Win_ChangeFormation : WindowBase
{
    private static readonly Color InUse = new(1, 0, 0);

    /// <summary>Its first child is copied as needed: a button with eleven markers and a name.</summary>
    public GridGroup list = null!;

    private Action<string> OnChangeForamtion = null!;

    /// <param name="action">Gets the name of the chosen formation.</param>
    public Win_ChangeFormation Fill(Action<string> action, string inUse)
    {
        OnChangeForamtion = action;
        foreach (var (i, name) in GameData.formationsSequence.Index())
        {
            var entry = Util.getListItem(list.Owner, i);
            Win_Formation.UpdateFormationUI(list.cell.Y / 2, list.cell.X / 2, entry, GameData.formations[name]);
            var formationName = entry.GetInChildren<Label>()!;
            formationName.text = Named(name);
            formationName.color = name == inUse ? InUse : Color.White;
            var button = entry.Get<Button>()!;
            button.primary = name == inUse;
            button.onClick.Add(() => Choose(name));
        }
        return this;
    }

    public void CloseWindow() => Close();

    /// <summary>Some have a word beside their numbers.</summary>
    private static string Named(string formation) => formation.Contains(' ') ? StringLoader.Instance.GetString(formation) : formation;

    private void Choose(string name)
    {
        OnChangeForamtion(name);
        Close();
        EventLog.LogEvent("change_formation", "formation", name);
    }
}
