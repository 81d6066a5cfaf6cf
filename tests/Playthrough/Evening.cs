using Platform.Desktop;

namespace Playthrough;

/// <summary>The real game from its start, with a fast clock; only pictures that are kept are drawn.</summary>
internal sealed class Evening : IDisposable
{
    private const float Frame = .1f, LongestWait = 600;

    /// <summary>The whole luck of an evening; set HALVORINE_SEED to try another one.</summary>
    private static readonly int Seed = int.Parse(Environment.GetEnvironmentVariable("HALVORINE_SEED") ?? "1");

    /// <param name="date">The game draws new seeds from the calendar; without a date it depends on the seed.</param>
    /// <param name="data">The folder of another evening, which rests meanwhile.</param>
    public Evening(string road, DateTime? date = null, string? data = null)
    {
        Album = new Album(Host, road);
        if (data != null) Device.DataFolder = data;
        (Device.Language, Device.Region) = ("en-GB", "ES");
        Begin(date ?? Clock.Utc().AddMinutes(Seed));
    }

    public static TestSample? Match => Running.Match;

    public TestHost Host { get; } = DesktopTest.On(static window => new ListeningHost(window));
    public Album Album { get; }

    public void Dispose()
    {
        // shows where a failed run stood
        Album.Keep("last");
        Host.Restart();
        Host.Dispose();
    }

    /// <summary>Closes the game wherever it stands and starts it again.</summary>
    public void Restart()
    {
        Host.Restart();
        Begin(Clock.Utc());
    }

    /// <summary>Closes the game, has another process go on with its data until that one is killed, and starts it again.</summary>
    public void LeaveToKilledGame()
    {
        Host.Restart();
        var date = Clock.Utc();
        KilledGame.Run(date, Device.DataFolder);
        Begin(date.AddHours(1));
    }

    /// <summary>Waits until the answer is true; an error in the log ends the evening at once.</summary>
    public void Until(Func<bool> answer)
    {
        try
        {
            Host.Until(() =>
            {
                LetOthersWork();
                Album.Look();
                Assert.True(Host.Errors.Count == 0, $"{Trail}: {string.Join('\n', Host.Errors)}");
                return answer();
            }, LongestWait, Frame);
        }
        catch (TimeoutException)
        {
            Assert.Fail($"{Trail}: the game does not go on.");
        }
    }

    /// <summary>Waits until one of these is seen and has its picture.</summary>
    public void Await(params string[] sights) => Until(() => sights.Contains(Album.Sight) && Album.HasPicture);

    public void Wait(float seconds)
    {
        var end = Clock.Real + seconds;
        Until(() => Clock.Real >= end);
    }

    /// <summary>Keeps one more picture for people to look at.</summary>
    public void Keep(string name)
    {
        Wait(1);
        Album.Keep(name);
    }

    /// <summary>These were seen in this order, whatever lay between them.</summary>
    public void AssertPassed(params string[] sights)
    {
        var next = 0;
        foreach (var sight in sights)
        {
            next = Album.Passed.IndexOf(sight, next) + 1;
            Assert.True(next > 0, $"{sight} is missing in {string.Join(", ", Album.Passed)}.");
        }
    }

    private string Trail => $"With seed {Seed}, after {string.Join(", ", Album.Passed.TakeLast(8))}";

    /// <summary>However fast the clock runs, a frame finds the work of others done: an evening with the same seed repeats exactly.</summary>
    private static void LetOthersWork()
    {
        // the engine begins while the menu loads, and tells the main thread so
        if (!SoccerMatchAI.IsReady) Thread.Sleep(10);
        EngineWork.Wait();
    }

    private void Begin(DateTime date)
    {
        Clock.Local = Clock.Utc = () => date.AddSeconds(Clock.Real);
        Rng.Shared = new Rng(Seed);
        GameStart.Begin();
        Until(static () => Halvorine.GameReady);
        Await(Album.Menu);
    }
}
