using EngineMessages;

namespace Playthrough;

public sealed class FriendlyTests : IDisposable
{
    private const string Prematch = "Win_Prematch", Pick = "Win_Choose_LeagueClub";

    private readonly Evening evening = new();

    private static CupMatchBase Fixture => FriendlyMatchManager.Instance.GetNextMatch()!;

    private static bool Paused => ViewManager.Instance.GetCurrentWindow() is Win_Statistics { btnClose.Owner.Active: true };

    public void Dispose() => evening.Dispose();

    [Fact]
    public void A_new_player_plays_a_friendly_with_the_keyboard_alone_and_one_with_a_gamepad_alone()
    {
        evening.Keep("menu");
        var keys = evening.With(Hand.Device.Keyboard, new SystemKeyboard());
        var first = Start(keys, "keyboard");
        Learn(keys);
        PlayMatch(keys, "keyboard", () => Pause(keys, Keys.Escape));

        // from the second match on the game asks for adverts, and gets none
        List<string> opened = [];
        ViewManager.Instance.OnWindowOpen.AddListener(opened.Add);
        using var gamepad = new SystemGamepad();
        PlugIn(gamepad);
        var pad = evening.With(Hand.Device.Gamepad, gamepad);
        Assert.NotEqual(first, Start(pad, "gamepad"));
        PlayMatch(pad, "gamepad", () =>
        {
            Pause(pad, Keys.PadStart);
            gamepad.PullOut();
            evening.Until(static () => Paused);
            PlugIn(gamepad);
            pad.Use("Win_Statistics/btnClose");
        });

        StartAndQuit(evening.With(Hand.Device.Mouse, new Controls()));
        Assert.DoesNotContain(Win_RewardWait.Id, opened);
        Assert.False(Halvorine.ShowingAd || ViewManager.Instance.IsWindowOpen(WindowID.Win_MailBoxRoom));
        // an advert that was waited for would have set this, by its close or by its fail-safe
        Assert.Equal(DateTime.MinValue, AdsManager.Instance.LastShowAdTime);
        Assert.True(AdsManager.Instance.IsRewardAdLoaded());
        Assert.Empty(evening.Requests);
    }

    /// <summary>From the menu to the stadium; answers with the teams.</summary>
    private (int Home, int Away) Start(Hand hand, string name)
    {
        hand.Use("MainView/friendly");
        ChooseTeam(hand, "btnChooseMyTeam");
        ChooseTeam(hand, "btnChooseOppTeam");
        evening.Keep($"{name}-teams");
        hand.Use($"{Prematch}/btn_play_tip");
        evening.Keep($"{name}-line-up");
        hand.Use("Win_Formation/btnContinue");
        evening.Until(static () => Evening.Match != null);
        return (Fixture.homeId, Fixture.awayId);
    }

    /// <summary>From the kick-off to the menu.</summary>
    private void PlayMatch(Hand hand, string name, Action interruption)
    {
        evening.AwaitPlay();
        var (match, incidents) = (Evening.Match!, new Incidents(Evening.Match!));
        evening.Play(hand, incidents, () => match.matchElapsedTime > 120 && match.EnableInput);
        interruption();
        evening.Keep($"{name}-play");
        evening.Play(hand, incidents, static () => Evening.AtBreak);
        evening.Keep($"{name}-half-time");
        hand.Use("Win_Statistics/btnHome");
        hand.Use("Win_Formation/btnContinue");
        evening.AwaitPlay();
        evening.Play(hand, incidents, static () => Evening.AtBreak);
        Assert.True(TestSample.matchData!.isFinished);
        Assert.Null(incidents.Missing);
        evening.Keep($"{name}-result");
        hand.Use("Win_Statistics/btnHome");
        evening.Until(static () => Evening.InMenu);
        evening.Keep($"{name}-menu");
    }

    private void StartAndQuit(Hand mouse)
    {
        Start(mouse, "mouse");
        evening.AwaitPlay();
        SwipeFreeKick(Evening.Match!);
        mouse.Use("uiCanvas/btnSetting");
        evening.Until(static () => Paused);
        evening.Keep("mouse-pause");
        mouse.Use("Win_Statistics/btnQuit");
        mouse.Use("Win_Confirm/btnOk");
        evening.Until(static () => ViewManager.Instance.CurrentWindowId == WindowID.Win_Prematch);
    }

    private void SwipeFreeKick(TestSample game)
    {
        evening.Until(() => Incidents.Resting(game) != null);
        Practice.Give(Football.Library.Match!, GameMode.FreeKick, mine: true, new Vector2(10, 0));
        evening.Until(() => game.EnableInput && CameraSetting.Instance!.CurrentGameMode == GameMode.FreeKick);
        evening.Keep("mouse-free-kick");
        evening.Swipe();
        evening.Until(() => Incidents.Resting(game) is { Restarts: { Stage: Football.Stage.Taking, Kind: GameMode.FreeKick, Taker.Order.ByUser: true } });
    }

    /// <summary>One key begins a pause and ends it.</summary>
    private void Pause(Hand hand, int key)
    {
        hand.Tap(key);
        evening.Until(static () => Paused);
        evening.Keep("pause");
        hand.Tap(key);
        Assert.False(Paused);
        evening.AwaitPlay();
    }

    private void PlugIn(SystemGamepad gamepad)
    {
        var before = Input.Pads.Count;
        gamepad.PlugIn();
        evening.Until(() => Input.Pads.Count > before);
    }

    /// <summary>Reads what the keys do, which is told before the first kick-off.</summary>
    private void Learn(Hand hand)
    {
        evening.Until(static () => ViewManager.Instance.CurrentWindowId == WindowID.Win_Teaching);
        hand.Use("Win_Teaching/btnNext");
        evening.Keep("keys");
        hand.Use("Win_Teaching/btnNext");
        hand.Use("Win_Teaching/btn_Close");
    }

    private static void ChooseTeam(Hand hand, string button)
    {
        var before = (Fixture.homeId, Fixture.awayId);
        hand.Use($"{Prematch}/{button}");
        hand.ChooseAnother(Pick);
        Assert.NotEqual(before, (Fixture.homeId, Fixture.awayId));
    }
}
