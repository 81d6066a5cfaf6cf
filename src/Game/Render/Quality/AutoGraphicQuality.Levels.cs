namespace Common;

public partial class AutoGraphicQuality
{
    private static readonly int[] Thresholds = [10, 20, 45, 80, 120];
    private static readonly string[] StadiumShaders = ["Halvorine/Stadium Diffuse", "Halvorine/Stadium Diffuse Detail", "Halvorine/Stadium Wall"];

    private static int _WindowWidth, _WindowHeight;

    /// <summary>Only old phones are too weak to be measured at all.</summary>
    public static bool LowGraphicDevice() => false;

    /// <summary>Weighs memory, shaders, cores and their speed against the pixels of the window.</summary>
    public static int EstimateQualityLevel()
    {
        if (LowGraphicDevice()) return 0;
        var memory = MathF.Min(Device.MemoryMb, 10240) / 10240;
        var graphics = Device.ShaderLevel switch { < 10 => 1000f, < 20 => 1300, < 30 => 2000, _ => 3000 };
        var has = memory * (Device.Cores >= 6 ? graphics * 2 : graphics) * (Device.ProcessorMhz / 1024f);
        CaptureWindow();
        var need = (_WindowWidth * _WindowHeight + 120000) * .00006f;
        var level = LevelOf(has, need);
        Log.Warn($"resolution {_WindowWidth}x{_WindowHeight} need {need} has {has} = {level} level");
        return level;
    }

    /// <summary>Applies the settings of a level; one outside 0 to 5 only frees the stadium's shaders.</summary>
    public static void SetQualityLevel(int level)
    {
        if (level is >= 0 and <= _maxQualityLevel) Apply(level);
        SetStadiumShaderLOD(level == 0 ? 100 : -1);
    }

    /// <param name="shaderLOD">-1 for no limit.</param>
    public static void SetStadiumShaderLOD(int shaderLOD)
    {
        foreach (var name in StadiumShaders)
            if (Shader.Find(name) is { } shader) shader.MaxLevel = shaderLOD;
    }

    internal static int LevelOf(float has, float need) => Thresholds.TakeWhile(threshold => has > need * threshold).Count();

    private static void CaptureWindow()
    {
        if (_WindowWidth == 0) (_WindowWidth, _WindowHeight) = (Loop.Host.Window.Width, Loop.Host.Window.Height);
    }

    private static void Apply(int level)
    {
        var (low, fine) = (level < 2, level > 2);
        QualitySettings.PixelLights = low ? 0 : fine ? 3 : 1;
        QualitySettings.Anisotropic = !low;
        QualitySettings.AntiAliasing = level == 5 ? 2 : 0;
        QualitySettings.SoftParticles = false;
        QualitySettings.ReflectionProbes = QualitySettings.BillboardsFaceCamera = fine;
        QualitySettings.DpiFactor = 1;
        QualitySettings.Shadows = low ? ShadowQuality.None : fine ? ShadowQuality.All : ShadowQuality.Hard;
        QualitySettings.ShadowResolution = level > 3 ? ShadowResolution.High : fine ? ShadowResolution.Medium : ShadowResolution.Low;
        QualitySettings.ShadowProjection = low ? ShadowProjection.StableFit : ShadowProjection.CloseFit;
        QualitySettings.ShadowDistance = level switch { 0 => 15, 1 or 2 => 20, _ => level * 10 };
        QualitySettings.ShadowMaskMode = fine ? ShadowMaskMode.DistanceShadowMask : ShadowMaskMode.ShadowMask;
        QualitySettings.ShadowNearOffset = 3;
        QualitySettings.ShadowCascades = fine ? 2 : 1;
        if (fine) QualitySettings.ShadowCascadeSplit = .33333334f;
        QualitySettings.SkinWeights = level == 0 ? 1 : fine ? 4 : 2;
        QualitySettings.VSyncCount = 0;
        QualitySettings.LodBias = level switch { 0 => .3f, 1 => .4f, 2 => .7f, _ => 1.5f };
        QualitySettings.MaxLodLevel = 0;
        QualitySettings.ParticleRaycasts = level switch { 0 => 4, 1 => 16, 2 => 64, _ => 1024 };
        QualitySettings.UploadTimeSlice = 2;
        QualitySettings.UploadBufferSize = 4;
    }
}
