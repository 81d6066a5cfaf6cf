using System.Numerics;

namespace MatchBatch;

/// <summary>Follows the first side's wingers whenever they have the ball on the wing in the other half, up to the shot it leads to.</summary>
internal sealed class WingObserver(Match match, MatchRecord record)
{
    public static readonly int[] Wingers = [5, 8];

    private const float Wing = 15, Near = 4, Room = 8, BoxDepth = 38;
    private const int ShotCounts = 600;

    private readonly HashSet<Man> met = [], beaten = [];
    private Man? winger;
    private float start, fastest;
    private int endedAt = -ShotCounts, shotAt;

    public void Step()
    {
        if (winger is null && match.Owner is { } owner && IsOnWing(owner)) Begin(owner);
        if (winger is not null && match.Owner == winger && match.Live) Follow(winger);
        else if (winger is not null) End(winger);
        if (match.Flight is not { Kind: KickKind.Shot, Kicker.Side.Index: 0 } shot || shot.Since == shotAt) return;
        shotAt = shot.Since;
        if (match.Now - endedAt < ShotCounts) Note(beaten.Count > 0 ? "shot soon after a man was beaten" : "shot soon after, nobody beaten");
        endedAt = -ShotCounts;
    }

    private static bool IsOnWing(Man man) =>
        man.Side.Index == 0 && Wingers.Contains(man.Slot) && Ahead(man, man) > 0 && MathF.Abs(man.Position.Y) > Wing;

    /// <summary>How far a man has come towards the goal that the winger attacks.</summary>
    private static float Ahead(Man man, Man winger) => man.Position.X * winger.Side.Direction;

    private void Note(string what) => record.WingPlay[what] = record.WingPlay.GetValueOrDefault(what) + 1;

    private void Begin(Man man)
    {
        winger = man;
        start = Ahead(man, man);
        fastest = 0;
        met.Clear();
        beaten.Clear();
        Note("ball on the wing");
        if (match.Flight.Kind == KickKind.Through) Note("ball came into his run");
        if (!Opponents(man).Any(m => Ahead(m, man) > start && Vector2.Distance(m.Position, man.Position) < Room)) Note("had room ahead");
    }

    private static IEnumerable<Man> Opponents(Man man) => man.Side.Other.Men.Where(m => m is { Off: false, IsKeeper: false });

    private void Follow(Man man)
    {
        const float clearly = 0.5f;
        fastest = MathF.Max(fastest, man.Velocity.Length());
        foreach (var other in Opponents(man))
        {
            var gap = Ahead(other, man) - Ahead(man, man);
            if (gap > clearly && Vector2.Distance(other.Position, man.Position) < Near) met.Add(other);
            if (gap < -clearly && met.Contains(other)) beaten.Add(other);
        }
    }

    private void End(Man man)
    {
        winger = null;
        endedAt = match.Now;
        record.WingMetres.Add(Ahead(man, man) - start);
        record.WingSpeed.Add(fastest);
        if (met.Count > 0) Note("met a man");
        if (beaten.Count > 0) Note("met a man and beat him");
        if (Ahead(man, man) > BoxDepth) Note("got level with the box");
        var kicked = match.Flight.Kicker == man && match.Flight.Since == match.Now;
        Note($"then {(!match.Live ? "play stopped" : kicked ? $"{match.Flight.Kind}" : "lost")}");
    }
}
