using System.Diagnostics;
using System.Globalization;

namespace Playthrough;

/// <summary>A process of its own that goes on with a cup and is killed in the middle of its match.</summary>
internal static class KilledGame
{
    private const string Playing = "playing", DateFormat = "O";

    /// <summary>The second half has been stored several times by then.</summary>
    private const int KilledAfter = 60 * 60;

    /// <summary>Ends when the game has been killed.</summary>
    public static void Run(DateTime date, string data)
    {
        ProcessStartInfo start = new("dotnet", [typeof(KilledGame).Assembly.Location, date.ToString(DateFormat, CultureInfo.InvariantCulture), data]);
        (start.RedirectStandardOutput, start.RedirectStandardError) = (true, true);
        using var game = Process.Start(start)!;
        var errors = game.StandardError.ReadToEndAsync();
        string? line;
        do line = game.StandardOutput.ReadLine();
        while (line != null && line != Playing);
        game.Kill();
        game.WaitForExit();
        Assert.True(line == Playing, errors.Result);
    }

    private static void Main(string[] args)
    {
        var date = DateTime.ParseExact(args[0], DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind);
        using Evening evening = new("killed", date, args[1]);
        var keys = Visitor.WithKeys(evening);
        keys.Use("MainView/btnContinue");
        keys.GoOnTo(Visitor.Prematch);
        keys.EnterStadium();
        keys.LearnKeys();
        keys.PlayPeriod(Scripts.StayAhead);
        keys.LeaveBreak();
        keys.Play(static () => Evening.Match!.matchElapsedTime > KilledAfter, Scripts.StayAhead);
        Console.WriteLine(Playing);
        keys.PlayPeriod(Scripts.StayAhead);
    }
}
