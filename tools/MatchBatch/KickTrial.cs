using System.Globalization;
using System.Numerics;
using Google.Protobuf;

namespace MatchBatch;

/// <summary>Lets a user take the same set piece again and again, aimed at several points, and prints what comes of it.</summary>
internal static class KickTrial
{
    private const int Watched = 900;

    private static readonly float[] Sides = [-3.4f, -2.4f, 0, 2.4f, 3.4f], Heights = [0.3f, 1.2f, 2.1f];

    public static void Run(Options options, GameMode kind)
    {
        // In the attacking side's view: x to the goal, y to the left.
        var spot = kind switch
        {
            GameMode.Corner => new Vector2(54.7f, 35.7f),
            GameMode.Penalty => new Vector2(44, 0),
            _ => options.Spot,
        };
        Vector3[] aims = kind == GameMode.Corner
            ? [.. new[] { 44f, 46.5f, 49, 51.5f }.SelectMany(static x => new[] { -7f, -2, 2, 6 }.Select(y => new Vector3(x, y, 0)))]
            : [.. Heights.SelectMany(static z => Sides.Select(y => new Vector3(55, y, z)))];
        foreach (var aim in aims)
        {
            var results = new string[options.Matches];
            Parallel.For(0, results.Length, Batch.Cores(options.Threads), i => results[i] = Take(options, kind, spot, aim, i));
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{kind} to {aim.X:0.0},{aim.Y:0.0},{aim.Z:0.0}: ")
                + string.Join(", ", results.GroupBy(static r => r).OrderByDescending(static g => g.Count())
                    .Select(g => $"{g.Key} {g.Count() * 100 / results.Length}%")));
        }
    }

    private static string Take(Options options, GameMode kind, Vector2 spot, Vector3 aim, int number)
    {
        var config = SampleMatch.WithUser(5, options.AbilityA, options.AbilityB, options.Difficulty, options.Seed * 1000 + (ulong)number);
        var engine = new Engine(_ => { }, (_, _) => { });
        void Ask(int frames) => engine.Receive((ushort)OpCode.RequestData, new InputData { NeedFramecount = frames }.ToByteArray());
        engine.Receive((ushort)OpCode.StartMatch, config.ToByteArray());
        var match = engine.Match!;
        Ask(400);
        match.Restarts.Stop(kind, match.Sides[0], spot);
        while (match.Restarts.Stage != Stage.Ready) Ask(1);
        Ask(50 + number);
        var function = kind == GameMode.Corner ? InputFunction.Longpass : InputFunction.Shot;
        var input = new HvInput { Func = function, Vec = { aim.X, aim.Y, aim.Z, 0, 0, 1 }, Angle = options.Curl };
        engine.Receive((ushort)OpCode.CsHvInput, input.ToByteArray());
        while (!match.Live) Ask(1);
        var saves = match.Sides[1].Counts.Saves;
        var touched = "";
        for (var i = 0; i < Watched && match.Live; i++)
        {
            Ask(1);
            if (match.Flight.Kicker?.Side == match.Sides[0] && match.Flight.Kind == KickKind.Shot && kind == GameMode.Corner) touched = " after a shot";
        }
        if (match.Sides[0].Score > 0) return "goal";
        if (match.Sides[1].Counts.Saves > saves) return "saved";
        return (match.Live ? "cleared" : match.Restarts.Kind == GameMode.GoalKick ? "wide" : $"{match.Restarts.Kind}") + touched;
    }
}
