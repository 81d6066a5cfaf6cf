namespace Common;

/// <summary>
/// Finds how fine the graphics of this device can be, from 0 to 5. On a camera it also watches the frames:
/// slow ones take a level away, and time to spare gives one more.
/// </summary>
public sealed partial class AutoGraphicQuality : Component
{
    private const int _maxQualityLevel = 5, SlowChecks = 3, MostEvidence = 30;
    private const float FirstCheck = 3, CheckSeconds = 2, SparedTime = .008f, EvidenceStep = .0005f;

    // a display or a player that wants 30 frames a second gets them, and they are not slow
    private const float SlowShare = 55 / 60f, SlowRate = 55;

    private static AutoGraphicQualityHelper? _helper;

    private MeasureFrameTime _frameTimer = null!;
    private int highTrendCount, lowTrendCount, upgradeThredhold = 10;

    /// <summary>False lets a developer choose the level in <see cref="levelUI"/>.</summary>
    public bool AutomaticQuality = true;

    /// <summary>A developer's panel with a toggle "FogUI" and a list "GrahpicLevel".</summary>
    public SceneObject? levelUI;

    static AutoGraphicQuality() => Loop.OnReset(static () => (_helper, CurQualityIndex, _WindowWidth, _WindowHeight) = (null, 0, 0, 0));

    public static int CurQualityIndex { get; private set; }

    public static AutoGraphicQualityHelper Helper
    {
        get => _helper ??= new EmptyAutoGraphicQualityHelper();
        set => _helper = value;
    }

    /// <summary>Makes a level the present one.</summary>
    /// <param name="applyExpensiveChanges">Fog and the size of textures too, which would be seen to change during play.</param>
    public void OnGraphicLevelChanged(int level, bool applyExpensiveChanges)
    {
        Log.Info($"change quality {level}");
        if (level != CurQualityIndex) SetQualityLevel(level);
        CurQualityIndex = level;
        if (applyExpensiveChanges)
        {
            // a scene of clear air gets no fog at the finer levels
            if (level <= 2) Owner.Scene!.Fog = false;
            QualitySettings.TextureMipLimit = level == 0 || Helper.IsLowMemoryDevice() ? 1 : 0;
        }
        FastDepthOfFieldManager.Instance.Refresh();
    }

    protected override void Start() => DoStart();
    protected override void OnDestroy() => SetStadiumShaderLOD(-1);

    private void DoStart()
    {
        CaptureWindow();
        if (AutomaticQuality)
        {
            OnGraphicLevelChanged(EstimateQualityLevel(), true);
            if (!LowGraphicDevice()) Repeat(ConfigGraphic, FirstCheck, CheckSeconds);
            levelUI?.SetActive(false);
        }
        else if (levelUI?.Find("GrahpicLevel")?.Get<Dropdown>() is { } graphicLevel)
        {
            levelUI.SetActive(true);
            levelUI.Find("FogUI")?.Get<Toggle>()?.onChange.Add(on => Owner.Scene!.Fog = on);
            graphicLevel.onChange.Add(level => OnGraphicLevelChanged(level, true));
            graphicLevel.value = CurQualityIndex;
        }
        _frameTimer = Owner.Add<MeasureFrameTime>();
    }

    /// <summary>The regular look at the frames.</summary>
    internal void ConfigGraphic()
    {
        var q = CurQualityIndex;
        if (_frameTimer.FPS < MathF.Min(SlowRate, Clock.TargetRate * SlowShare))
        {
            highTrendCount = 0;
            if (++lowTrendCount == SlowChecks)
            {
                lowTrendCount = 0;
                q--;
            }
        }
        else
        {
            lowTrendCount = 0;
            if (HasTimeToSpare()) q++;
        }
        q = Math.Clamp(q, 0, _maxQualityLevel);
        if (q != CurQualityIndex) OnGraphicLevelChanged(q, false);
    }

    /// <summary>Each step up needs more evidence than the one before, or the level would go up and down for ever.</summary>
    private bool HasTimeToSpare()
    {
        var spared = SparedTime - _frameTimer.GetRecentFrameTime();
        highTrendCount = _frameTimer.HadValidTime() && spared > 0 ? highTrendCount + (int)(spared / EvidenceStep) + 1 : 0;
        if (highTrendCount < upgradeThredhold) return false;
        highTrendCount = 0;
        upgradeThredhold = (int)MathF.Min(upgradeThredhold * 1.5f, MostEvidence);
        return true;
    }
}
