namespace HV;

/// <summary>The pages that explain the controls, for the device in use. The settings' help button shows them as they are.</summary>
public sealed class GUITeachingInSettingView : Component
{
    private static readonly Page[] Controls =
    [
        new(LegendTopic.Attack, "teaching_attack", "tip_attack", "tip_mouse_attack"),
        new(LegendTopic.Defence, "teaching_defend", "tip_defend", "tip_mouse_defend"),
        new(LegendTopic.SetPiece, "place_kick", "tip_swipe", "tip_swipe"),
    ];

    private static readonly Page[] ShootOut = [new(LegendTopic.ShootOut, "penalties", "tip_shootout", "tip_their_kick")];

    /// <summary>Its content has a list of rows for each page.</summary>
    public PageView pageView = null!;

    /// <summary>Takes the place of the rows for who plays with the mouse.</summary>
    public PointerLesson onScreen = null!;

    public StringID title = null!, tip = null!;

    private Page[] pages = Controls;
    private List<KeyboardInput> keys = [];
    private InputDevice device;

    private sealed record Page(LegendTopic Topic, string Title, string Tip, string PointerTip);

    public event Action? OnPageShown;

    public int currentPage { get; private set; }
    public bool AtLastPage => currentPage == pages.Length - 1;

    /// <param name="shootOut">Explains only what a shoot-out needs.</param>
    public void Begin(bool shootOut = false)
    {
        pages = shootOut ? ShootOut : Controls;
        keys = KeyboardInputSystem.Stored();
        pageView.OnPageChanged = ShowPage;
        ShowPage(0);
        Fill();
    }

    public void SetPage(int offset) => pageView.pageTo(currentPage + offset);

    protected override void Update()
    {
        if (device != DeviceWatch.LastUsed) Fill();
    }

    private void ShowPage(int page)
    {
        // a drag may go beyond the last one
        currentPage = Math.Min(page, pages.Length - 1);
        title.SetString(pages[currentPage].Title);
        ShowForDevice();
        OnPageShown?.Invoke();
    }

    private void ShowForDevice()
    {
        var byPointer = device == InputDevice.Pointer;
        tip.SetString(byPointer ? pages[currentPage].PointerTip : pages[currentPage].Tip);
        onScreen.Owner.SetActive(byPointer);
        if (byPointer) onScreen.Show(pages[currentPage].Topic, keys);
    }

    private void Fill()
    {
        device = DeviceWatch.LastUsed;
        foreach (var (i, list) in pageView.content.Owner.Children.Index())
            FillRows(list.Children, i < pages.Length && device != InputDevice.Pointer ? pages[i].Topic : null);
        ShowForDevice();
    }

    private void FillRows(IReadOnlyList<SceneObject> rows, LegendTopic? topic)
    {
        var lines = topic is { } shown ? LegendLine.Of(shown) : [];
        for (var i = 0; i < rows.Count; i++)
        {
            rows[i].SetActive(i < lines.Length);
            if (i < lines.Length) LegendRow.Show(rows[i], lines[i], topic != LegendTopic.Defence, device == InputDevice.Gamepad, keys);
        }
    }
}
