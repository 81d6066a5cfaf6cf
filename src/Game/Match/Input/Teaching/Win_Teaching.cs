namespace HV;

/// <summary>Explains the keys in three pages. Before the very first kick-off it closes once all have been seen.</summary>
public sealed class Win_Teaching : WindowBase
{
    private static readonly (LegendTopic Topic, string Title, string Tip)[] Pages =
        [(LegendTopic.Attack, "teaching_attack", "tip_attack"), (LegendTopic.Defence, "teaching_defend", "tip_defend"), (LegendTopic.SetPiece, "place_kick", "tip_swipe")];

    /// <summary>Its content has a list of rows for each page.</summary>
    public PageView pageView = null!;

    public Button btn_Close = null!, btnNext = null!, btnPre = null!;
    public StringID text = null!, tip = null!;

    /// <summary>The key hints of a window that can be closed at any time, and those of the first one.</summary>
    public SceneObject hints = null!, firstHints = null!;

    private bool forPad;

    public int currentPage { get; private set; }

    /// <param name="parameter">True before the first kick-off.</param>
    public override void OnOpen(object? parameter)
    {
        var first = parameter is true;
        Get<WindowCloseSelf>()!.Enabled = !first;
        hints.SetActive(!first);
        firstHints.SetActive(first);
        btn_Close.Owner.GetInChildren<StringID>()!.SetString(first ? "kick_off" : "ok");
        btn_Close.onClick.Add(Close);
        pageView.OnPageChanged = ShowPage;
        Fill();
        ShowPage(0);
    }

    public override void OnUpdate(float deltaTime)
    {
        if (forPad != Input.PadUsed) Fill();
    }

    public void Next() => pageView.pageTo(currentPage + 1);
    public void Previous() => pageView.pageTo(currentPage - 1);

    private void ShowPage(int page)
    {
        currentPage = page;
        text.SetString(Pages[page].Title);
        tip.SetString(Pages[page].Tip);
        btnPre.Owner.SetActive(page > 0);
        btnNext.Owner.SetActive(page < Pages.Length - 1);
        btn_Close.Owner.SetActive(page == Pages.Length - 1);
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
