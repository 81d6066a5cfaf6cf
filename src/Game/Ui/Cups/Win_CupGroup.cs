/*
 * Shows a cup's draw as a grid with one panel per group; confirming closes the window and opens
 * the user's next match.
 */
namespace HV;

/// <summary>The draw of a new cup: all groups with their teams.</summary>
public sealed class Win_CupGroup : WindowBase
{
    private const int Rows = 2;

    public CompetitionBar top = null!;
    public GridGroup groupList = null!;
    public Button btnConfirm = null!;
    public Label cupName = null!;

    /// <param name="parameter">The cup.</param>
    public override void OnOpen(object? parameter)
    {
        EventLog.LogEventOnce("enter_view", "view", "grouping");
        Fill((FACup)parameter!);
    }

    public void Fill(FACup fACup)
    {
        var count = fACup.CupProto.groups.Length;
        top.Show(fACup);
        cupName.text = fACup.CupProto.rules.NameWithoutYear;
        // Rounds up so that the groups fit in two rows: 8 groups give (8 + 1) / 2 = 4 columns, 5
        // give 3.
        ListRows.Spread(groupList, count, columns: (count + Rows - 1) / Rows);
        ListRows.Fill<GroupPanel, int>(groupList.Owner, [.. Enumerable.Range(0, count)], (panel, group) => panel.Show(fACup, group));
        btnConfirm.onClick.Add(Close);
        // The next match is looked up when the button is pressed, not when the window is filled.
        btnConfirm.onClick.Add(() => Win_Prematch.Open(fACup.GetNextMatch(), closeOther: true));
        this.PressOnBackKey(btnConfirm);
    }
}
