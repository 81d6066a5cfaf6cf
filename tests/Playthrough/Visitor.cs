namespace Playthrough;

/// <summary>A player with one device. He looks at a window before he presses anything in it.</summary>
internal sealed class Visitor(Evening evening, Hand.Device device, Controls controls)
{
    public const string Prematch = "Win_Prematch", Pick = "Win_Choose_LeagueClub", LineUp = "Win_Formation", Statistics = "Win_Statistics";

    private const string Injured = "Win_Injured";
    private const int MostWindows = 30;

    /// <summary>So long he looks at what he has seen before, and at the reel.</summary>
    private const float GlanceSeconds = 1, ReelSeconds = 4;

    /// <summary>The place in the album of what he skipped last: a second press would open the pause.</summary>
    private int skipped;

    public Hand Hand { get; } = new(evening.Host, device) { Controls = controls };

    public bool IsInOpenPlay => Album.Sight == Album.Play && Evening.Match is { EnableInput: true } && EngineWork.Resting is { Live: true };

    private Album Album => evening.Album;

    public static Visitor WithMouse(Evening evening) => new(evening, Hand.Device.Mouse, new Controls());
    public static Visitor WithKeys(Evening evening) => new(evening, Hand.Device.Keyboard, new SystemKeyboard());

    public static Visitor WithGamepad(Evening evening, SystemGamepad gamepad)
    {
        var before = Input.Pads.Count;
        gamepad.PlugIn();
        evening.Until(() => Input.Pads.Count > before);
        return new(evening, Hand.Device.Gamepad, gamepad);
    }

    /// <summary>Presses widgets in turn, each once it can be pressed. A path begins with the window.</summary>
    public void Use(params string[] widgets)
    {
        foreach (var widget in widgets)
        {
            evening.Await(widget.Split('/')[0]);
            evening.Until(() => evening.Host.Widget(widget).Get<Selectable>() is { Usable: true });
            Hand.Use(widget);
        }
    }

    /// <summary>Presses the back key, or with the mouse this button.</summary>
    public void Back(string button)
    {
        evening.Await(button.Split('/')[0]);
        Hand.Back(button);
    }

    public void ChooseAnotherTeam()
    {
        evening.Await(Pick);
        Hand.ChooseAnother(Pick);
    }

    /// <summary>Presses the main button of every window until one of these is reached.</summary>
    public void GoOnTo(params string[] goals)
    {
        for (var windows = 0; ; windows++)
        {
            evening.Until(() => Album.HasPicture && (goals.Contains(Album.Sight) || MainButton != null));
            if (goals.Contains(Album.Sight)) return;
            Assert.True(windows < MostWindows, $"{Album.Sight} does not lead to {goals[0]}.");
            var window = ViewManager.Instance.GetCurrentWindow();
            Hand.Use($"{Album.Sight}/{MainButton!.Owner.Name}");
            evening.Until(() => ViewManager.Instance.GetCurrentWindow() != window);
        }
    }

    /// <summary>From the window before a match through the line-up into the stadium.</summary>
    public void EnterStadium()
    {
        Use($"{Prematch}/btn_play_tip");
        evening.Await(LineUp, Injured);
        if (Album.Sight == Injured) HealFirst();
        Use($"{LineUp}/btnContinue");
        evening.Until(static () => Evening.Match != null);
    }

    /// <summary>Reads what the keys do, which is told before the first kick-off.</summary>
    public void LearnKeys()
    {
        Play(() => Album.Sight == "Win_Teaching");
        Use("Win_Teaching/btnNext", "Win_Teaching/btnNext", "Win_Teaching/btn_Close");
    }

    /// <summary>From the menu, with the mouse.</summary>
    public void ShortenMatches()
    {
        Use("MainView/btnSetting", "Win_Setting/match", "Win_Setting/matchDurationOption/less");
        Back("Win_Setting/back");
        Assert.Equal(2.5f, Win_Setting.GetMatchDuration());
    }

    /// <summary>Waits for a reward's video after this press.</summary>
    public void WatchVideo(Action press)
    {
        press();
        evening.Await("Win_RewardWait");
        evening.Until(static () => !ViewManager.Instance.IsWindowOpen(Win_RewardWait.Id));
    }

    /// <summary>Takes the offer of the march-in, which leaves the match to chance. Offers open after the first match that was played.</summary>
    public void SkipInMarchIn()
    {
        const string offer = "timelineUI/skipMatch";
        evening.Await($"{TimelineType.March_In}");
        evening.Until(() => evening.Host.Widget(offer).Get<Button>()!.Usable);
        WatchVideo(() => Press(offer, VideoOffers.TakeKey, VideoOffers.TakeButton));
        evening.Await("Win_FakeMatchResult");
    }

    /// <summary>Plays until the answer is true. He watches the first cutscene and replay of each kind to its end and skips the others.</summary>
    /// <param name="script">Runs before every frame of play in which the engine rests.</param>
    public void Play(Func<bool> done, Action<Football.Match>? script = null)
    {
        var match = Evening.Match!;
        var player = new ScriptedPlayer(match, Hand.OnPad) { Controls = controls };
        evening.Until(() =>
        {
            if (done()) return true;
            if (Album.Sight == Album.Play)
            {
                if (EngineWork.Resting is { } engine) script?.Invoke(engine);
                if (!Hand.OnMouse) player.Step();
                return false;
            }
            player.LetGo();
            if (Album.HasPicture && Album.Seconds >= GlanceSeconds) Watch();
            return false;
        });
        player.LetGo();
    }

    public void AwaitPlay() => Play(() => Album.Sight == Album.Play && Evening.Match!.EnableInput);

    /// <summary>Plays to the statistics of a break or of the end.</summary>
    public void PlayPeriod(Action<Football.Match>? script = null) => Play(() => Album.Sight == Statistics, script);

    public void LeaveBreak() => Use($"{Statistics}/btnHome", $"{LineUp}/btnContinue");

    /// <summary>Plays through all breaks to the last statistics.</summary>
    public void PlayToEnd(Action<Football.Match> script)
    {
        for (PlayPeriod(script); !TestSample.matchData!.isFinished; PlayPeriod(script)) LeaveBreak();
    }

    /// <summary>Draws with the mouse from the ball up the picture.</summary>
    public void Swipe()
    {
        var ball = CameraSetting.ControlCamera!.ToScreen(Evening.Match!.Ball.Position);
        for (var step = 0; step <= 10; step++)
        {
            Input.State.Move(0, new Vector2(ball.X, ball.Y + step * 25));
            if (step is 0 or 10) Input.State.Press(0, step == 0);
            Hand.Rest(2);
        }
    }

    private Button? MainButton => Album.Sight.StartsWith("Win_", StringComparison.Ordinal) && Album.Sight != Album.Loading
        ? ViewManager.Instance.GetCurrentWindow()?.Owner.GetAll<Button>(inactive: false).FirstOrDefault(static button => button.primary && button.Usable)
        : null;

    /// <summary>Whoever is still hurt afterwards gives up his place. The offer opens after the first match.</summary>
    private void HealFirst()
    {
        const string offer = $"{Injured}/BtnVideo";
        if (evening.Host.Widget(offer).Get<Button>()!.Usable) WatchVideo(() => Use(offer));
        Use($"{Injured}/btnClose");
    }

    private void Watch()
    {
        var sight = Album.Sight;
        // an injured man stays on
        if (sight == LineUp) Hand.Use($"{LineUp}/btnContinue");
        // the first shoot-out
        else if (sight == "Win_Teaching") Hand.Use("Win_Teaching/btn_Close");
        else if (skipped == Album.Passed.Count) return;
        else if (sight == Album.Reel && Album.Seconds >= ReelSeconds) Skip(Evening.Match!.highlightUI.skip_icon);
        else if (Album.IsNew) return;
        else if (sight == Album.Replay) Skip(Evening.Match!.GetAIMatchListener<MatchReplayManager>()!.btnShowSkip);
        else if (Enum.TryParse<TimelineType>(sight, out _)) Skip(TimelineMgr.Instance!.btnSkip);
    }

    private void Skip(Button button)
    {
        if (Hand.OnMouse && !button.Usable) return;
        skipped = Album.Passed.Count;
        if (Hand.OnMouse) evening.Host.Click(button.Owner);
        else Hand.Tap(Hand.OnPad ? Keys.PadEast : Keys.Escape);
    }

    private void Press(string widget, int key, int padButton)
    {
        if (Hand.OnMouse) evening.Host.Click(widget);
        else Hand.Tap(Hand.OnPad ? padButton : key);
    }
}
