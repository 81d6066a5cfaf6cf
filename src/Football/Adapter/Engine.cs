using System.Diagnostics;

namespace Football;

/// <summary>Handles the game's messages one after the other and answers through the reader.</summary>
internal sealed class Engine
{
    /// <summary>No display falls this far behind; a larger wish is a damaged message.</summary>
    private const int MostFrames = 20000;

    private readonly LogText log;
    private readonly Outbox outbox;
    private readonly EventWriter events;
    private readonly Reports reports;
    private Match? match;
    private FrameMaker frames = new();
    private long worked;
    private bool failing;

    public Engine(LogText log, MessageReader send)
    {
        this.log = log;
        outbox = new(send);
        events = new(outbox);
        reports = new(outbox);
    }

    public bool Stopped { get; private set; }

    /// <summary>The match being played, for tools and tests.</summary>
    public Match? Match => match;

    public void Receive(ushort opcode, ReadOnlySpan<byte> payload)
    {
        try
        {
            Handle((OpCode)opcode, payload);
        }
        catch (Exception error)
        {
            log($"match engine: message {opcode} ignored: {error.Message}");
        }
    }

    private void Handle(OpCode code, ReadOnlySpan<byte> payload)
    {
        switch (code)
        {
            case OpCode.StartMatch: Start(payload); return;
            case OpCode.StopMatch: match = null; return;
            case OpCode.RequestData: Advance(InputData.Parser.ParseFrom(payload)); return;
        }
        if (match is null) return;
        HandleInMatch(match, code, payload);
        events.Write(match);
    }

    private void HandleInMatch(Match match, OpCode code, ReadOnlySpan<byte> payload)
    {
        switch (code)
        {
            case OpCode.CRequestStatistics:
                reports.Point(match);
                reports.Statistics(match, StepsPerSecond(match));
                break;
            case OpCode.CsQueryFatigue: reports.Fatigues(match); break;
            case OpCode.CsPreviewFormation: reports.Formation(match, FloatValues.Parser.ParseFrom(payload)); break;
            case OpCode.ChangeFormation: match.ChangeFormation(FormationInfo.Parser.ParseFrom(payload).FormationXml); break;
            case OpCode.SwitchPlayer:
                var change = SwtichPlayer.Parser.ParseFrom(payload);
                match.Periods.Substitutions.Ask(new(change.TeamId, change.QuitPlayerDatabaseId, change.EnterPlayerDatabseId));
                break;
            case OpCode.CsSkipPrepare: match.SkipScene(hold: IntValues.Parser.ParseFrom(payload).Values.Count > 0); break;
            case OpCode.CsCelebration: Gather(match, FloatValues.Parser.ParseFrom(payload).Values); break;
            case OpCode.CsRelaxFatigue: match.Relax(First(FloatValues.Parser.ParseFrom(payload).Values, 0)); break;
            case OpCode.CsUpdatePlayerProperty: match.ChangeProfiles(TeamData.Parser.ParseFrom(payload)); break;
            case OpCode.CsTeamGoingToBeInjured: match.Periods.Injuries.Expect(First(IntValues.Parser.ParseFrom(payload).Values, -1)); break;
            case OpCode.CsSendOff: match.TakeOff(First(IntValues.Parser.ParseFrom(payload).Values, -1)); break;
            case OpCode.CsHvInput: match.User.Gesture(HvInput.Parser.ParseFrom(payload)); break;
            default: log($"match engine: message {(int)code} is unknown"); break;
        }
    }

    /// <param name="scene">Where a scorer ends his show and looks to, in how many seconds, and whether he kneels.</param>
    private static void Gather(Match match, IList<float> scene)
    {
        if (scene is not [var x, var y, var frontX, var frontY, var seconds, var kneels] || !scene.All(float.IsFinite)) return;
        match.Feelings.Gather(new(x, y), Calc.Unit(new(frontX, frontY), new(1, 0)), (int)(seconds / Ball.Step), onKnees: kneels > 0);
    }

    private static T First<T>(IList<T> values, T missing) => values.Count > 0 ? values[0] : missing;

    private void Start(ReadOnlySpan<byte> payload)
    {
        // A damaged configuration leaves the match that runs alone.
        match = new Match(new MatchSetup(MatchConfig.Parser.ParseFrom(payload), Hash(payload)));
        frames = new();
        worked = 0;
        failing = false;
        log($"match engine: {match.Tuning.Minutes:f1} minutes, tuning {match.Tuning.Version}");
        outbox.Send(OpCode.StartMatch);
    }

    /// <summary>The same configuration gives the same match.</summary>
    private static ulong Hash(ReadOnlySpan<byte> payload)
    {
        var hash = 14695981039346656037;
        foreach (var value in payload) hash = (hash ^ value) * 1099511628211;
        return hash;
    }

    private void Advance(InputData input)
    {
        foreach (var wish in input.Events)
            if (wish.Type == InputEventType.KeyDown && wish.Func == InputFunction.Stop) Stopped = true;
        if (Stopped || match is null) return;
        if (input.NeedFramecount is < 0 or > MostFrames) throw new ArgumentException($"{input.NeedFramecount} frames wanted");
        Controls.Apply(match.User, input);
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < input.NeedFramecount; i++) Step(match);
        worked += Stopwatch.GetTimestamp() - start;
    }

    /// <summary>How fast the simulation could run, were it never made to wait.</summary>
    private float StepsPerSecond(Match match) => match.Now * (float)Stopwatch.Frequency / Math.Max(worked, 1);

    private void Step(Match match)
    {
        try
        {
            match.Step();
        }
        catch (Exception error)
        {
            // The picture goes on, so that the game never waits for a frame that doesn't come.
            if (!failing) log($"match engine: step {match.Now} failed: {error}");
            failing = true;
        }
        var frame = frames.Make(match);
        // The game reads up to the frame that is due: what a frame shows must be told before it.
        var pointDue = reports.Watch(match);
        events.Write(match);
        if (pointDue) reports.Point(match);
        outbox.Send(OpCode.FrameDetail, frame);
    }
}
