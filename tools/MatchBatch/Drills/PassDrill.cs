/*
 * Measures passing with a scripted player at the keys. Run plays up to ten tries in each of 40
 * seeded matches: the man gets the ball, runs a little, picks a mate with Choose, turns towards
 * him and taps the key. A try drops out as soon as a step fails, so the shares refer only to
 * passes that really left his foot. Match time counts in steps of a hundredth of a second, hence
 * the divisions by 100 in the printed line.
 */
using System.Numerics;

namespace MatchBatch;

/// <summary>
/// Passes from the run to a free mate whom the arrow points at: does the ball leave at once, to him, and does he get it?
/// </summary>
internal static class PassDrill
{
    private const int Tries = 10;

    public static void Run(float difficulty, InputFunction key, bool analogue)
    {
        int done = 0, meant = 0, arrived = 0, lost = 0, nobody = 0;
        List<int> waits = [], travels = [];
        for (var seed = 0ul; seed < 40; seed++)
        {
            var trainee = new Trainee(difficulty, seed);
            // Place, direction and length of the run come from a generator seeded by the match's
            // number, so the same arguments repeat the same exercise.
            var luck = new Rng(seed + 77);
            for (var i = 0; i < Tries; i++)
            {
                trainee.GetBall(new(luck.Between(-30, 38), luck.Between(-28, 28)));
                if (trainee.Man is not { } man) continue;
                // The angle lies between -45 and 45 degrees of the attack, so rounding to arrows
                // leaves straight ahead or one of the two forward diagonals.
                trainee.Steer(Trainee.Arrows(new Vector2(1, luck.Between(-1, 1)) * man.Side.Direction), (int)luck.Between(30, 120));
                if (trainee.Match.Owner != man || Choose(trainee.Match, man, key) is not { } mate) continue;
                var way = Vector2.Normalize(mate.Position - man.Position);
                // A stick points exactly at the mate, while arrows can miss him by up to 22.5
                // degrees.
                trainee.Steer(analogue ? way : Trainee.Arrows(way), 4);
                trainee.Press(key, 10);
                if (trainee.Match.Owner != man) continue;
                // Both are read before the release: the start of the flight so far tells an old
                // kick from the new one, and the wait includes the step of the release itself.
                var (from, since) = (trainee.Match.Now, trainee.Match.Flight.Since);
                trainee.Release(key);
                if (!trainee.Until(() => trainee.Match.Flight.Since != since && trainee.Match.Flight.Kicker == man, 100)) continue;
                done++;
                waits.Add(trainee.Match.Now - from);
                if (trainee.Match.Flight.Receiver == mate) meant++;
                if (trainee.Match.Flight.Receiver is null) nobody++;
                from = trainee.Match.Now;
                trainee.Steer(default, 1);
                // Ends when the ball goes dead, the flight is over or somebody else has kicked,
                // and after 500 steps at the latest.
                trainee.Until(() => !trainee.Match.Live || trainee.Match.Flight.Over || trainee.Match.Flight.Kicker != man, 500);
                // The last kicker stands in when nobody has the ball, so a mate who plays it on at
                // first touch still counts as having got it.
                var taker = trainee.Match.Owner ?? trainee.Match.Holder ?? trainee.Match.Flight.Kicker;
                if (trainee.Match.Live && taker == mate)
                {
                    arrived++;
                    travels.Add(trainee.Match.Now - from);
                }
                else if (!trainee.Match.Live || taker?.Side != man.Side) lost++;
            }
        }
        // The median and the ninth tenth are read by index, which needs sorted values: of 40
        // waits, those at 20 and 36.
        waits.Sort();
        var aim = $"to the man meant {Share(meant, done)}, to nobody {Share(nobody, done)}";
        var outcome = $"he gets it {Share(arrived, done)}, lost {Share(lost, done)}";
        var lag = $"ball leaves after {waits[waits.Count / 2] / 100f:F2} s, one in ten after {waits[waits.Count * 9 / 10] / 100f:F2} s";
        Console.WriteLine($"{key} at difficulty {difficulty:F1}{(analogue ? ", stick" : "")}: {done} passes, {aim}, {outcome}; "
            + $"{lag}; under way {travels.Average() / 100:F2} s");
    }

    /// <summary>Whom a player would choose: free, not far, with nobody in the way, and well in the direction of an arrow.</summary>
    private static Man? Choose(Match match, Man man, InputFunction key)
    {
        var (near, far) = key == InputFunction.Highpass ? (20, 40) : (6, 26);
        // Sorts by the gap between the mate's direction and the nearest arrow, plus 0.01 per
        // metre. Ten metres more thus weigh 0.1, as much as about 6 degrees. Without a candidate
        // the result is null and the try is skipped.
        return man.Side.Men.Where(m => !m.Off && !m.IsKeeper && m != man && Vector2.Distance(m.Position, man.Position) is var d && d > near && d < far
                && match.Runs.Room(m) > 2.5f && (key == InputFunction.Highpass || IsOpen(man, m)))
            .OrderBy(m => Vector2.Distance(Vector2.Normalize(m.Position - man.Position), Trainee.Arrows(m.Position - man.Position))
                + Vector2.Distance(m.Position, man.Position) * 0.01f).FirstOrDefault();
    }

    /// <summary>
    /// The room demanded from each opponent on the pitch grows along the pass, from 1 where along
    /// is 0 to 3.5 where it is 1, as he has longer to step in there.
    /// </summary>
    private static bool IsOpen(Man man, Man mate) => man.Side.Other.Men.All(o =>
        o.Off || Calc.DistanceToStretch(o.Position, man.Position, mate.Position, out var along) > 1 + 2.5f * along);

    private static string Share(int part, int all) => $"{100f * part / Math.Max(all, 1):F0} %";
}
