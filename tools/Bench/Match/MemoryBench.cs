using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Bench.Match;

/// <summary>What the game takes of the memory in the menu, in play and in the menu again: memory [MATCHES].</summary>
internal sealed class MemoryBench : IBenchmark
{
    private const int Settled = 400, Played = 300;

    public string Name => "memory";

    public void Run(string[] args)
    {
        using var game = new WholeGame();
        game.Precompiling.Join();
        game.Run(Settled);
        Print("menu", game);
        for (var number = 1; number <= (int.TryParse(args.FirstOrDefault(), out var matches) ? matches : 2); number++)
        {
            Play(game, number);
            game.Run(Settled);
            Print("menu again", game);
        }
    }

    // on its own, as a variable that still knows the match would keep it in memory
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Play(WholeGame game, int number)
    {
        var match = game.StartMatch(number, watches: true);
        game.Run(Played);
        Print($"match {number}, seen after {game.SeenAfter.TotalSeconds:F1} s", game);
        game.Leave(match);
    }

    private static void Print(string what, WholeGame game)
    {
        using var self = Process.GetCurrentProcess();
        var held = string.Join(", ", game.Gpu!.Held.Select(static kind => $"{kind.Count} {kind.Kind} {kind.Bytes >> 20}"));
        var managed = GC.GetTotalMemory(forceFullCollection: false) >> 20;
        Console.WriteLine($"{what}: {self.WorkingSet64 >> 20} MB, {managed} of them managed; the driver holds {held}");
    }
}
