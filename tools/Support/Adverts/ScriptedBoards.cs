namespace Support.Adverts;

/// <summary>A board service for tests and the bench: every placement gets a test picture.</summary>
internal sealed class ScriptedBoards : IBoardService
{
    private const int Width = 224, Height = 32, Square = 16;

    public event Action<string>? PlacementVisible;

    public int Starts { get; private set; }
    public bool IsInitialized => Starts > 0;
    public Camera? MainCamera { get; set; }
    public bool Logging { get; set; } = true;
    public List<string> Placements { get; } = [];

    public void Initialize() => Starts++;

    public void Serve(string placement, Action<Texture> show)
    {
        Placements.Add(placement);
        show(TestPicture());
    }

    public void ReportVisible(string placement) => PlacementVisible?.Invoke(placement);

    /// <summary>A chequer that turns from red at the left to blue at the right.</summary>
    private static Texture2D TestPicture()
    {
        var pixels = new byte[Width * Height * 4];
        Array.Fill(pixels, byte.MaxValue);
        for (var i = 0; i < Width * Height; i++)
        {
            var (y, x) = Math.DivRem(i, Width);
            if ((x / Square + y / Square) % 2 == 0) continue;
            pixels[i * 4] = (byte)(Width - x);
            pixels[i * 4 + 1] = 0;
            pixels[i * 4 + 2] = (byte)x;
        }
        return new Texture2D(Width, Height, pixels);
    }
}
