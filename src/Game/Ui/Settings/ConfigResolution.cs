namespace HV;

/// <summary>The row of the settings window with the size in which matches are drawn: a share of the window's, which they fill in any case.</summary>
public sealed class ConfigResolution : Component
{
    private const string scale_key = "resolution_scale";
    private const int min_scale = 30, max_scale = 200;

    private static int _width, _height;

    public Label _cur_resolution = null!;
    public Button _lower_btn = null!, _higher_btn = null!;

    static ConfigResolution() => Loop.OnReset(static () => (_width, _height, scale) = (0, 0, 100));

    /// <summary>Percent.</summary>
    public static int scale { get; private set; } = 100;

    private static int Bound => PlayerSetting.Cheated ? max_scale : 100;

    /// <summary>Applies the stored scale; after the main save was loaded.</summary>
    public static void InitResolution()
    {
        TakeWindow();
        if (PlayerSetting.ProfileLoaded) scale = EasySave.GetInt(scale_key, 100);
        else Log.Error("call InitResolution after ProfileLoaded");
        scale = Snapped(scale);
        ApplyResolution();
    }

    /// <summary>The size that the scale gives, both sides a multiple of 4.</summary>
    public static (int width, int height) ApplyResolution()
    {
        QualitySettings.RenderScale = scale / 100f;
        return (Scaled(_width), Scaled(_height));

        static int Scaled(int side) => 4 * (int)(side * .25f * scale / 100);
    }

    public void DecreaseResolution() => ApplyScale((int)(scale * .9f));
    public void IncreaseResolution() => ApplyScale((int)(scale * 1.1f));

    protected override void Start()
    {
        if (_width == 0 || _height == 0)
        {
            Log.Error("should have call ConfigResolution.InitResolution on game startup");
            InitResolution();
        }
        UpdateUI();
    }

    protected override void OnCanvasChanged() => UpdateUI();

    private void ApplyScale(int wanted)
    {
        scale = Math.Clamp(Snapped(wanted), min_scale, Bound);
        EasySave.SetInt(scale_key, scale);
        UpdateUI();
    }

    private void UpdateUI()
    {
        TakeWindow();
        var (width, height) = ApplyResolution();
        _cur_resolution.text = $"{width}x{height}";
        _lower_btn.Owner.SetActive(min_scale < scale);
        _higher_btn.Owner.SetActive(scale < Bound);
    }

    private static void TakeWindow() => (_width, _height) = (Loop.Host.Window.Width, Loop.Host.Window.Height);
    private static int Snapped(int percent) => Math.Abs(percent - 100) <= 3 ? 100 : percent;
}
