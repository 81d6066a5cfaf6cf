using EngineMessages;
using static Playthrough.Visitor;

namespace Playthrough;

public sealed class FriendlyTests : IDisposable
{
    private Evening evening = null!;

    private static CupMatchBase Fixture => FriendlyMatchManager.Instance.GetNextMatch()!;

    private static bool Paused => ViewManager.Instance.GetCurrentWindow() is Win_Statistics { btnClose.Owner.Active: true };

    public void Dispose() => evening.Dispose();

    [PictureFact]
    public void A_new_player_plays_a_friendly_with_the_keyboard_alone()
    {
        evening = new Evening("keyboard");
        var keys = WithKeys(evening);
        Start(keys);
        keys.LearnKeys();
        PlayMatch(keys, () => Pause(keys, Keys.Escape));
        evening.AssertPassed("March_In", "Match_Leave_Half", "March_In_Half", "Match_Leave", Album.Reel);
        evening.AssertPassed("NormalCelebration", Album.Replay);
        evening.AssertPassed("Foul");
    }

    [PictureFact]
    public void Another_plays_with_a_gamepad_alone_and_begins_a_second_match_with_the_mouse()
    {
        evening = new Evening("gamepad");
        using var gamepad = new SystemGamepad();
        var pad = WithGamepad(evening, gamepad);
        Start(pad);
        pad.LearnKeys();
        PlayMatch(pad, () =>
        {
            Pause(pad, Keys.PadStart);
            gamepad.PullOut();
            evening.Until(static () => Paused);
            WithGamepad(evening, gamepad).Use($"{Statistics}/btnClose");
        });

        // from the second match on the game asks for adverts, and gets none
        StartAndQuit(WithMouse(evening));
        Assert.DoesNotContain("Win_RewardWait", evening.Album.Passed);
        Assert.False(Halvorine.ShowingAd || ViewManager.Instance.IsWindowOpen(WindowID.Win_MailBoxRoom));
        // an advert that was waited for would have set this, by its close or by its fail-safe
        Assert.Equal(DateTime.MinValue, AdsManager.Instance.LastShowAdTime);
        Assert.True(AdsManager.Instance.IsRewardAdLoaded());
        Assert.Empty(evening.Host.Requests);
    }

    /// <summary>From the menu to the stadium.</summary>
    private void Start(Visitor visitor)
    {
        EasySave.SetInt("match_duration", 0);
        visitor.Use("MainView/friendly");
        ChooseTeam(visitor, "btnChooseMyTeam");
        ChooseTeam(visitor, "btnChooseOppTeam");
        visitor.EnterStadium();
    }

    /// <summary>From the kick-off to the menu.</summary>
    private void PlayMatch(Visitor visitor, Action interruption)
    {
        visitor.AwaitPlay();
        var (match, incidents) = (Evening.Match!, new Incidents(Evening.Match!));
        visitor.Play(() => match.matchElapsedTime > 120 && visitor.IsInOpenPlay, incidents.Step);
        interruption();
        evening.Keep("in-play");
        visitor.PlayPeriod(incidents.Step);
        evening.Keep("half-time");
        visitor.LeaveBreak();
        visitor.PlayPeriod(incidents.Step);
        Assert.True(TestSample.matchData!.isFinished);
        Assert.Null(incidents.Missing);
        evening.Keep("result");
        visitor.Use($"{Statistics}/btnHome");
        evening.Await(Album.Menu);
    }

    private void StartAndQuit(Visitor mouse)
    {
        Start(mouse);
        mouse.AwaitPlay();
        SwipeFreeKick(mouse, Evening.Match!);
        mouse.Hand.Use("uiCanvas/btnSetting");
        evening.Until(static () => Paused);
        evening.Keep("mouse-pause");
        mouse.Use($"{Statistics}/btnQuit", "Win_Confirm/btnOk");
        evening.Await(Prematch);
    }

    private void SwipeFreeKick(Visitor mouse, TestSample game)
    {
        evening.Until(() => EngineWork.Resting != null);
        Practice.Give(Football.Library.Match!, GameMode.FreeKick, mine: true, new Vector2(10, 0));
        evening.Until(() => game.EnableInput && CameraSetting.Instance!.CurrentGameMode == GameMode.FreeKick);
        evening.Keep("mouse-free-kick");
        mouse.Swipe();
        evening.Until(() => EngineWork.Resting is { Restarts: { Stage: Football.Stage.Taking, Kind: GameMode.FreeKick, Taker.Order.ByUser: true } });
    }

    /// <summary>One key begins a pause and ends it.</summary>
    private void Pause(Visitor visitor, int key)
    {
        visitor.Hand.Tap(key);
        evening.Until(static () => Paused);
        evening.Keep("pause");
        visitor.Hand.Tap(key);
        Assert.False(Paused);
        visitor.AwaitPlay();
    }

    private void ChooseTeam(Visitor visitor, string button)
    {
        var before = (Fixture.homeId, Fixture.awayId);
        visitor.Use($"{Prematch}/{button}");
        // an opponent may be drawn who is alone in his region
        if (evening.Host.Widget($"{Pick}/teamList").Children.Count(static row => row.ActiveSelf) == 1)
        {
            visitor.Back($"{Pick}/back");
            return;
        }
        visitor.ChooseAnotherTeam();
        Assert.NotEqual(before, (Fixture.homeId, Fixture.awayId));
    }
}
