namespace HV;

/// <summary>The user picks the edition of a cup.</summary>
public sealed class Win_ChooseYears : WindowBase
{
    private const int FeaturedYear = 2022;

    public GridGroup list = null!;
    public RectTransform panel = null!;

    /// <param name="OnSelect">Not called when the window is closed without a choice.</param>
    public Win_ChooseYears Fill(List<FACupGroupsData> datas, Action<FACupGroupsData> OnSelect)
    {
        var featured = datas.FindLast(static edition => edition.id == FeaturedYear);
        ListRows.Fill<EditionCell, FACupGroupsData>(list.Owner, datas, (cell, edition) => cell.Show(edition, edition == featured, () =>
        {
            // the cells can be pressed while the window goes
            if (ViewManager.Instance.GetCurrentWindow() != this) return;
            Close();
            OnSelect(edition);
        }));
        var moreRows = (datas.Count - 1) / list.columns;
        panel.SizeDelta += new Vector2(0, moreRows * (list.cell.Y + list.spacing.Y));
        list.columns = Math.Min(list.columns, datas.Count);
        return this;
    }

    public void CloseWindow() => Close();
}
