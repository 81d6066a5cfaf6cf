namespace ContentBuilder.Backdrop;

/// <summary>Paints the pictures behind the game's windows.</summary>
public sealed class BackdropStep : IStep
{
    private const string Folder = "Assets/GameData/UI/Pictures";

    public string Name => "Backdrop";
    public IReadOnlyList<string> Reads => ["tools/ContentBuilder/Geometry"];

    public void Run(string target, string content)
    {
        NightStadium.Paint(1280, 720).Save(Path.Combine(target, Folder, "stadium.png"));
        Haze.Paint(480, 270).Save(Path.Combine(target, Folder, "haze.png"));
    }
}
