namespace Playthrough;

/// <summary>The developers' shortcuts, which only the mouse reaches.</summary>
internal sealed class Developer(Evening evening)
{
    /// <summary>So strong a team wins nearly every simulated match.</summary>
    private const int Unbeatable = 150;

    private static readonly int[] Taps = [0, 1, 0, 1, 1, 0, 1, 0, 0, 1];

    private readonly Visitor mouse = Visitor.WithMouse(evening);

    public static void Favour(TeamsData team) => team.Archives.Ablity = Unbeatable;

    /// <summary>Turns them on or off in the settings.</summary>
    /// <param name="settings">The button that leads there.</param>
    public void Switch(string settings)
    {
        var before = PlayerSetting.Cheated;
        mouse.Use(settings);
        evening.Await("Win_Setting");
        foreach (var half in Taps) evening.Host.Click($"Win_Setting/button{half}");
        Assert.NotEqual(before, PlayerSetting.Cheated);
        mouse.Back("Win_Setting/back");
    }

    /// <summary>Ends a match before its kick-off, won.</summary>
    public void Win()
    {
        mouse.Use("presetDebug/btnWin");
    }
}
