namespace HV;

/// <summary>The frame rate that the user chose among those that suit the display.</summary>
public sealed class ConfigFramerate
{
    private const string key = "FramerateKey";

    private static ConfigFramerate? _inst;

    private readonly List<int> options;
    private int _framerate;

    private ConfigFramerate()
    {
        _framerate = EasySave.GetInt(key, MaxRefreshRate());
        options = Options(MaxRefreshRate());
    }

    static ConfigFramerate() => Loop.OnReset(static () => _inst = null);

    /// <summary>Reads the main save, so it must be loaded.</summary>
    public static ConfigFramerate Inst => _inst ??= new ConfigFramerate();

    public static int MaxRefreshRate() => (int)MathF.Round(Device.RefreshHz);

    public void OnGameStart()
    {
        if (!options.Contains(_framerate)) _framerate = MaxRefreshRate();
        ApplyFrameRate();
    }

    public void ApplyFrameRate()
    {
        EasySave.SetInt(key, _framerate);
        Halvorine.Instance.SetTargetFrameRate(_framerate);
    }

    /// <summary>Each of these ends by telling the rate and whether a lower and a higher one exist.</summary>
    public void InitOptionUI(Action<int, bool, bool> onChangeValue) => Report(onChangeValue);
    public void IncreaseFrameRate(Action<int, bool, bool> onChangeValue) => Step(1, onChangeValue);
    public void DecreaseFrameRate(Action<int, bool, bool> onChangeValue) => Step(-1, onChangeValue);

    /// <summary>Rates at which each picture is shown equally long.</summary>
    internal static List<int> Options(int max) => max switch
    {
        60 => [30, 60],
        > 60 when max % 6 == 0 => [max / 3, max / 2, max],
        > 60 when max % 2 == 0 => [max / 2, max],
        _ => [max],
    };

    private void Step(int way, Action<int, bool, bool> onChangeValue)
    {
        var now = options.IndexOf(_framerate);
        var next = now < 0 ? MaxRefreshRate() : options[Math.Clamp(now + way, 0, options.Count - 1)];
        if (next != _framerate)
        {
            _framerate = next;
            ApplyFrameRate();
        }
        Report(onChangeValue);
    }

    private void Report(Action<int, bool, bool> onChangeValue)
    {
        var i = options.IndexOf(_framerate);
        onChangeValue(_framerate, i > 0, i < options.Count - 1);
    }
}
