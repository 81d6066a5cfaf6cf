namespace HV;

/// <summary>Explains the keys in three pages. Before the very first kick-off it closes once all have been seen.</summary>
public sealed class Win_Teaching : WindowBase
{
    /// <summary>Stored once somebody has seen all pages, here or in the settings.</summary>
    internal const string ControlsSeen = "_teaching";

    public GUITeachingInSettingView pages = null!;
    public Button btn_Close = null!, btnNext = null!, btnPre = null!;

    /// <summary>The key hints of a window that can be closed at any time, and those of the first one.</summary>
    public SceneObject hints = null!, firstHints = null!;

    /// <param name="parameter">True before the first kick-off; <see cref="LegendTopic.ShootOut"/> before the first shoot-out.</param>
    public override void OnOpen(object? parameter)
    {
        var (first, shootOut) = (parameter is true, parameter is LegendTopic.ShootOut);
        Get<WindowCloseSelf>()!.Enabled = !first;
        hints.SetActive(!first);
        firstHints.SetActive(first);
        btn_Close.Owner.GetInChildren<StringID>()!.SetString(first ? "kick_off" : shootOut ? "go_on" : "ok");
        btn_Close.onClick.Add(Close);
        pages.OnPageShown += updateBtnState;
        if (!shootOut) pages.OnPageShown += NoteLastPage;
        pages.Begin(shootOut);
    }

    public void Next() => pages.SetPage(1);
    public void Previous() => pages.SetPage(-1);

    private void NoteLastPage()
    {
        if (pages.AtLastPage) EasySave.SetInt(ControlsSeen, 1);
    }

    private void updateBtnState()
    {
        btnPre.Owner.SetActive(pages.currentPage > 0);
        btnNext.Owner.SetActive(!pages.AtLastPage);
        btn_Close.Owner.SetActive(pages.AtLastPage);
    }
}
