namespace HV;

/// <summary>The row of trophies. The room's camera walks along with it, so that each trophy stays in a bay of the wall.</summary>
[Order(50)]
public sealed class TrophyShelf : Component
{
    /// <summary>From one bay to the next, in canvas units. A hundred of these are a metre of the room.</summary>
    private const float BayWidth = 306, UnitsPerMetre = 100, LeastMargin = 42;

    private readonly List<ExhibitRow> rows = [];

    /// <summary>Its first child leaves room before the rows; the second is their model.</summary>
    public SceneObject list = null!;

    /// <summary>Null while the window is shown without the room.</summary>
    public Transform? Eye { get; set; }

    public void Show(List<Exhibit> exhibits, Action<Exhibit> openDetails)
    {
        list.HideChilds();
        ShowHeader(exhibits.Count);
        rows.Clear();
        rows.AddRange(exhibits.Select((_, i) => Util.getListItem(list, i + 1, list.Children[1]).Get<ExhibitRow>()!));
        foreach (var (row, exhibit) in rows.Zip(exhibits))
        {
            row.Show(exhibit, openDetails);
            row.Owner.SetActive(true);
        }
        var first = rows.ElementAtOrDefault(Math.Max(0, exhibits.FindIndex(static exhibit => exhibit.IsWon)));
        Focus.Current = first?.plate;
        Get<ScrollViewNevigation>()!.start = (first?.Owner ?? list.Children[0]).Rect;
    }

    protected override void LateUpdate()
    {
        if (rows.Count == 0) return;
        var half = Owner.Rect.Size.X / 2;
        var first = list.Rect.AnchoredPosition.X + list.Children[0].Rect.Size.X + BayWidth / 2 - half;
        for (var i = 0; i < rows.Count; i++) rows[i].SetInSight(MathF.Abs(first + i * BayWidth) < half + BayWidth);
        // all bays are alike, so the camera never has to leave the middle one
        Eye?.LocalPosition = Eye.LocalPosition with { X = -MathF.IEEERemainder(first, BayWidth) / UnitsPerMetre };
    }

    /// <summary>A few trophies stand in the middle of the room.</summary>
    private void ShowHeader(int count)
    {
        var header = list.Children[0];
        header.SetActive(true);
        header.Rect.SizeDelta = header.Rect.SizeDelta with { X = MathF.Max(LeastMargin, (Owner.Rect.Size.X - count * BayWidth) / 2) };
    }
}
