namespace HV;

/// <summary>The three pages that explain the keys, for the device in use. The settings' help button shows them as they are.</summary>
public sealed class GUITeachingInSettingView : Component
{
    private static readonly (LegendTopic Topic, string Title, string Tip)[] Pages =
    [
        (LegendTopic.Attack, "teaching_attack", "tip_attack"),
        (LegendTopic.Defence, "teaching_defend", "tip_defend"),
        (LegendTopic.SetPiece, "place_kick", "tip_swipe"),
    ];

    /// <summary>Its content has a list of rows for each page.</summary>
    public PageView pageView = null!;

    public StringID title = null!, tip = null!;

    private bool forPad;

    public event Action? OnPageShown;

    public int currentPage { get; private set; }
    public bool AtLastPage => currentPage == Pages.Length - 1;

    public void Begin()
    {
        pageView.OnPageChanged = ShowPage;
        Fill();
        ShowPage(0);
    }

    public void SetPage(int offset) => pageView.pageTo(currentPage + offset);

    protected override void Update()
    {
        if (forPad != Input.PadUsed) Fill();
    }

    private void ShowPage(int page)
    {
        currentPage = page;
        title.SetString(Pages[page].Title);
        tip.SetString(Pages[page].Tip);
        OnPageShown?.Invoke();
    }

    private void Fill()
    {
        forPad = Input.PadUsed;
        var keys = KeyboardInputSystem.Stored();
        for (var page = 0; page < Pages.Length; page++)
        {
            var rows = pageView.content.Owner.Children[page].Children;
            var lines = LegendLine.Of(Pages[page].Topic);
            for (var i = 0; i < rows.Count; i++)
            {
                rows[i].SetActive(i < lines.Length);
                if (i < lines.Length) LegendRow.Show(rows[i], lines[i], Pages[page].Topic != LegendTopic.Defence, forPad, keys);
            }
        }
    }
}
