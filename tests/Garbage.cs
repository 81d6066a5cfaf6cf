/// <summary>Memory that a piece of work takes again and again. Until the runtime has optimized it, it may take some more.</summary>
internal static class Garbage
{
    private const int MostRounds = 40;

    public static long Of(Action work)
    {
        var least = long.MaxValue;
        for (var round = 0; round < MostRounds && least > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
