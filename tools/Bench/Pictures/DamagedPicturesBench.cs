using Bench.Match;
using Support.Pictures;

namespace Bench.Pictures;

/// <summary>Times the work of reading or refusing damaged pictures: damaged-pictures [COUNT] [FOLDER with further sound ones].</summary>
public sealed class DamagedPicturesBench : IBenchmark
{
    private static readonly TimeSpan Longest = TimeSpan.FromSeconds(1), Forever = TimeSpan.FromSeconds(60);

    public string Name => "damaged-pictures";

    public void Run(string[] args)
    {
        var count = args.Length > 0 ? int.Parse(args[0]) : 20_000;
        List<byte[]> sound = [.. DamagedPictures.Sound(), .. args.Length > 1 ? Directory.GetFiles(args[1]).Order().Select(File.ReadAllBytes) : []];
        var random = new Random(1);
        int read = 0, late = 0;
        var slowest = TimeSpan.Zero;
        for (var i = 0; i < count; i++)
        {
            var file = DamagedPictures.Damage(sound[i % sound.Count], random);
            var answer = Task.Run(() => Read(file));
            if (!answer.Wait(Forever)) throw new TimeoutException($"Picture {i}, {file.Length} bytes, has no end.");
            var (isRead, took) = answer.Result;
            if (isRead) read++;
            if (took > Longest) Console.WriteLine($"picture {i}, sample {i % sound.Count}, {file.Length} bytes: {took.TotalMilliseconds:0} ms");
            if (took > Longest) late++;
            if (took > slowest) slowest = took;
        }
        Console.WriteLine($"{count} damaged pictures: {read} read, {count - read} refused");
        Console.WriteLine($"{late} took more than a second, the slowest {slowest.TotalMilliseconds:0} ms");
    }

    private static (bool, TimeSpan) Read(byte[] file)
    {
        var start = ThreadTime.Now;
        return (TakenPicture.Of(file, new PictureRoom(256, 256)) != null, ThreadTime.Now - start);
    }
}
