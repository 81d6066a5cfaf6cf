/*
 * Puts a play-or-skip choice in front of the match window. SetPlayAction opens it and moves the
 * hair back; both buttons end in Hide, which brings the hair forward again.
 */
namespace HV;

/// <summary>Asks whether a match is to be played or skipped.</summary>
public sealed class SkipMatchPanel : Component
{
    public Button play = null!, Skip = null!;
    public Slider slider = null!;
    public Win_Prematch win = null!;

    public void SetPlayAction(Action action)
    {
        // The panel can be shown repeatedly; without clearing, actions from earlier calls would
        // run as well.
        Skip.onClick.Clear();
        Skip.onClick.Add(Hide);
        play.onClick.Clear();
        play.onClick.Add(action);
        play.onClick.Add(Hide);
        Owner.SetActive(true);
        slider.value = 1;
        win.ChangeHairRQ(Win_Prematch.HairCovered);
        Skip.Owner.SetActive(win.mgr.Type != MatchManagerType.Friendly);
    }

    /// <summary>
    /// Closing counts as playing: the window's own Play listeners run.
    /// </summary>
    public void OnClose()
    {
        win.BtnPlay.onClick.Invoke();
        Hide();
    }

    private void Hide()
    {
        Owner.SetActive(false);
        win.ChangeHairRQ(Win_Prematch.HairInFront);
    }
}
