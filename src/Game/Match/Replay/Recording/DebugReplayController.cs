/*
 * Passes pausing, resuming and speed changes on to one TestSample, then brings the label or the
 * two buttons in line. MatchController has to be set first, because the other public methods work
 * on it.
 */
namespace HV;

/// <summary>For developers: pauses a match that runs from a recording, and changes its speed.</summary>
public sealed class DebugReplayController : Component
{
    private const float Fastest = 4, Slowest = .25f;

    public Button upspeed = null!, downspeed = null!, play = null!, pause = null!;
    public Label speedTxt = null!;

    private TestSample _matchController = null!;

    public TestSample MatchController
    {
        set
        {
            _matchController = value;
            // A factor of one keeps the match's speed and fills the label.
            ChangeSpeed(1);
        }
    }

    public void PauseReplay()
    {
        _matchController.Pause();
        ShowPaused(true);
    }

    public void ResumeReplay()
    {
        _matchController.Resume();
        ShowPaused(false);
    }

    /// <summary>
    /// From 1 this goes to 2, then 4, where the factor becomes 1.
    /// </summary>
    public void OnSpeedUp() => ChangeSpeed(_matchController.PlaySpeed < Fastest ? 2 : 1);
    public void OnSpeedDown() => ChangeSpeed(_matchController.PlaySpeed > Slowest ? .5f : 1);

    private void ChangeSpeed(float factor)
    {
        _matchController.PlaySpeed *= factor;
        speedTxt.text = $"{_matchController.PlaySpeed:F1}x";
    }

    private void ShowPaused(bool paused)
    {
        play.Owner.SetActive(paused);
        pause.Owner.SetActive(!paused);
    }
}
