using EngineMessages;
using Football;
using HV;

namespace Bench.Resuming;

/// <summary>A moment of a match at which the game is killed.</summary>
/// <param name="Cause">Brings it about, once, while the ball is in play.</param>
/// <param name="Stored">The kill waits for the next timestamp after the moment, so that the snapshot must know of it.</param>
internal sealed record Moment(string Name, Func<TestSample, bool> HasCome, Action<TestSample>? Cause = null, bool Stored = false)
{
    public const string Cup = "cup", Career = "career";

    private static Football.Match Engine => Library.Match!;

    public static Moment[] Of(string kind) => kind switch
    {
        Cup => [.. NormalTime(), .. Decision()],
        Career => NormalTime(),
        _ => throw new ArgumentException($"{kind} is neither {Cup} nor {Career}."),
    };

    private static Moment[] NormalTime() =>
    [
        new("first half, after a goal", static match => match.Socres.Sum() > 0, static match => Practice.Score(Engine, match.UserTeamId), Stored: true),
        new("in the cutscene of a card", static _ => Shows(TimelineType.Foul), static _ => Practice.Foul(Engine, mine: true, severity: .7f)),
        new("after a red card", Any(static man => man.RedCard > 0), static _ => Practice.Foul(Engine, mine: true, severity: 1), Stored: true),
        new("at the break", static match => match.CurrentState == AIMatchState.Pause),
        new("second half", In(MatchPhase._2NdHalf), Stored: true),
        new("in the cutscene of an injury", static _ => Shows(TimelineType.Injured), static _ => Practice.Injure(Engine)),
        new("in the cutscene of a substitution", static _ => Shows(TimelineType.Substitution), Stop),
        new("after an injury and a substitution", Any(static man => man is { IsInjury: true, roleInTeam: UIRole.SUB }), Stop, Stored: true),
    ];

    private static Moment[] Decision() =>
    [
        new("first half of extra time", In(MatchPhase._1StExtraTime), Stored: true),
        new("second half of extra time", In(MatchPhase._2NdExtraTime), Stored: true),
        new("first kick of the shoot-out", In(MatchPhase.Penalties), Stored: true),
        new("sixth kick of the shoot-out", static _ => Engine.Periods.ShootoutScore is [var home, _, var away, _] && home + away >= 5, Stored: true),
    ];

    private static bool Shows(TimelineType type) => TimelineMgr.Instance?.CurrentType == type;

    private static void Stop(TestSample match) => Practice.Give(Engine, GameMode.ThrowIn, mine: true, place: null);

    private static Func<TestSample, bool> In(MatchPhase phase) => match => match.CurrentMatchPhase >= phase;

    private static Func<TestSample, bool> Any(Func<ClubPlayer, bool> fits) =>
        match => match.inGamePlayers[match.UserTeamId].Any(player => fits(player.clubPlayer));
}
