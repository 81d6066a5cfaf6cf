using RingNode = System.Collections.Generic.LinkedListNode<HV.ReplayFrameData>;

namespace HV;

/// <summary>Runs through a stretch of the ring before its first picture, to learn how the men will move in it.</summary>
internal sealed class Rehearsal
{
    private const float Every = .15f;

    private readonly List<Moment> moments = [];
    private readonly Dictionary<int, float> lowestHips = [];

    public Rehearsal(MatchReplayManager mgr, RingNode start, RingNode end)
    {
        for (var node = start; ; node = ReplayRing.Shift(node, Every))
        {
            mgr.match.UpdateReplayFrame(node.Value.frame, lerp_t: 1, mgr.match);
            Note(mgr, node.Value.Ball);
            if (node.Next == null || !ReplayRing.IsLater(end, node)) return;
        }
    }

    public IReadOnlyList<Moment> Moments => moments;

    /// <summary>Whoever of these goes down farthest.</summary>
    public InGamePlayer? Fallen(IEnumerable<InGamePlayer> men) => men.MinBy(man => lowestHips.GetValueOrDefault(man.databaseId, float.MaxValue));

    /// <summary>Seconds until two men are first so near to each other; null when they never are.</summary>
    public float? UntilMeeting(InGamePlayer one, InGamePlayer other, float metres)
    {
        var first = moments.FindIndex(moment =>
            moment.Places.TryGetValue(one.databaseId, out var a)
            && moment.Places.TryGetValue(other.databaseId, out var b)
            && Vector3.Distance(a, b) < metres);
        return first < 0 ? null : first * Every;
    }

    private void Note(MatchReplayManager mgr, Vector3 ball)
    {
        Dictionary<int, Vector3> places = [];
        mgr.TakePlaces(places);
        moments.Add(new Moment(ball, places));
        foreach (var man in mgr.match.inGamePlayers.SelectMany(static team => team))
        {
            if (man.playerBoneHolder?.body[(int)PlayerBoneHolder.BoneName.body].Position.Y is not { } height) continue;
            lowestHips[man.databaseId] = MathF.Min(height, lowestHips.GetValueOrDefault(man.databaseId, float.MaxValue));
        }
    }

    /// <summary>Where the ball and each man were, by his id.</summary>
    internal sealed record Moment(Vector3 Ball, Dictionary<int, Vector3> Places);
}
