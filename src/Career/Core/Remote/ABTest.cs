/*
 * Gives typed access to settings that are kept as text under the key names in abItems. Most
 * properties read ABTestSave through the ReadFromPrefs family, so a changed value shows at the
 * next access; a few are constants or cached. Values arrive through UsingDefaults,
 * Refresh2RemoteConfig or SetRemoteValue, and ParseOnNewValue then renews the lists derived from
 * them. CONFIG_NAME serves as the index into abItems, so the two must stay in the same order.
 */
namespace HV;

/// <summary>The game's tunable values: stored as text in the main save, read anew at each call.</summary>
public static partial class ABTest
{
    /// <summary>
    /// One shared array for three rates: FatigueToInjuryRate writes into it and hands it out, so
    /// callers that keep it see later changes.
    /// </summary>
    private static readonly float[] _fatigueRate = [.13f, .1f, .07f];
    /// <summary>
    /// Null until ExtraLog first has to read the stored value.
    /// </summary>
    private static bool? _extralog;

    /// <summary>
    /// Registers Forget so that a reset clears the static state, which would otherwise outlive the
    /// run.
    /// </summary>
    static ABTest() => Loop.OnReset(Forget);

    /// <summary>The values are settled for this run.</summary>
    public static bool IsReady { get; set; }

    /// <summary>Keys whose value waits for the next start once the game runs.</summary>
    public static IReadOnlyList<CONFIG_NAME> NeedStaticConfig { get; } = [];

    /// <summary>Keys that go back to their defaults with a new version of the game.</summary>
    public static IReadOnlyList<CONFIG_NAME> Reset2DefaultOnUpgrade { get; } = [];

    public static void Init() => new EditorAbTest().Init();

    public static bool UseRealName => ReadBoolFromPrefs(CONFIG_NAME.use_real_name);
    public static bool AllAdsOn => ReadBoolFromPrefs(CONFIG_NAME.all_ads_on);
    /// <summary>
    /// Cheated is asked at each call, but the stored value is read once and kept until Forget; a
    /// change during the run has no effect here.
    /// </summary>
    public static bool ExtraLog => PlayerSetting.Cheated || (_extralog ??= ReadBoolFromPrefs(CONFIG_NAME.ExtraLog));
    /// <summary>
    /// Constant: no stored value can change it, as with RewardVideo2, RewardVideo3 and GameMode2.
    /// </summary>
    public static float EarnMultiple => 1;
    public static bool AdjustRealTimeLog => ReadBoolFromPrefs(CONFIG_NAME.AdjustRealTimeLog);
    public static int RewardedPlan => ReadIntFromPrefs(CONFIG_NAME.RewardedPlan);
    public static int InterstitialPlan => ReadIntFromPrefs(CONFIG_NAME.InterstitialPlan);
    public static int InterstitialPlanTidy => ReadIntFromPrefs(CONFIG_NAME.InterstitialPlanTidy);
    public static int BannerPlan => ReadIntFromPrefs(CONFIG_NAME.BannerPlan);
    public static int MatchLenght => ReadIntFromPrefs(CONFIG_NAME.match_length);
    public static bool RatingSwitch => ReadBoolFromPrefs(CONFIG_NAME.rating_switch);
    public static int FirstRatingCondition => ReadIntFromPrefs(CONFIG_NAME.first_rating_condition);
    public static int RatingCondition => ReadIntFromPrefs(CONFIG_NAME.rating_condition);
    public static float RatingInterval => ReadFloatFromPrefs(CONFIG_NAME.rating_interval);
    public static string ResetRatingVersion => ReadFromPrefs(CONFIG_NAME.reset_rating_version);
    public static int RewardVideo => ReadIntFromPrefs(CONFIG_NAME.reward_video);
    /// <summary>
    /// Deserialized at each access, so changes to the returned dictionary are not kept.
    /// </summary>
    public static Dictionary<int, string> AdltvOneDay => SerializeStringValueFromPrefs<Dictionary<int, string>>(CONFIG_NAME.AdltvOneDay);
    public static float AdjustEarnMultiple => ReadFloatFromPrefs(CONFIG_NAME.AdjustEarnMultiple);
    public static bool AdmobEarnSendToAdjust => ReadBoolFromPrefs(CONFIG_NAME.AdmobEarnSendToAdjust);
    public static bool AdjustADRevenue => ReadBoolFromPrefs(CONFIG_NAME.AdjustADRevenue);
    public static int AppOpenPlan => ReadIntFromPrefs(CONFIG_NAME.AppOpenPlan);
    public static bool AppOpenSwitch => ReadBoolFromPrefs(CONFIG_NAME.AppOpenSwitch);
    public static int RewardVideo2 => 1;
    /// <summary>
    /// True while the stored text equals the default, whatever that default is; changing the
    /// default changes the meaning of values already stored.
    /// </summary>
    public static bool GetADBoradType => ReadFromPrefs(CONFIG_NAME.ad_borad_type) == abItems[(int)CONFIG_NAME.ad_borad_type].defaultvalues;
    public static int RewardVideo3 => 1;
    public static int PromoteMailBoxLevel => ReadIntFromPrefs(CONFIG_NAME.PromoteMailBoxLevel);
    public static float PromoteInterstitialFillRate => ReadFloatFromPrefs(CONFIG_NAME.PromoteInterstitialFillRate);
    public static float PromoteAppopenFillRate => ReadFloatFromPrefs(CONFIG_NAME.PromoteAppopenFillRate);
    /// <summary>
    /// Any number other than 1 counts as 0.
    /// </summary>
    public static int RewardVideo5 => ReadIntFromPrefs(CONFIG_NAME.reward_video_5) is 1 ? 1 : 0;
    public static bool UseMatchSnapshot => ReadBoolFromPrefs(CONFIG_NAME.use_match_snapshot);
    public static int MatchConfigIndex => ReadIntFromPrefs(CONFIG_NAME.match_config_index);
    public static int GameMode => ReadIntFromPrefs(CONFIG_NAME.game_mode);
    public static int AskIDFAiOSVersion => ReadIntFromPrefs(CONFIG_NAME.AskIDFAiOSVersion);
    public static int ad_plan => ReadIntFromPrefs(CONFIG_NAME.ad_plan);
    public static float FBEarnMultiple => ReadFloatFromPrefs(CONFIG_NAME.FBEarnMultiple);
    public static float FBEarnValue => ReadFloatFromPrefs(CONFIG_NAME.FBEarnValue);
    public static int GameMode2 => 3;
    public static int StaminaConfig => ReadIntFromPrefs(CONFIG_NAME.StaminaConfig);
    public static int CameraConfig => ReadIntFromPrefs(CONFIG_NAME.camera_config);
    /// <summary>
    /// Stored as a number, not as "true": only 1 enables it, whereas PlayerDevelopment below
    /// accepts anything but 0.
    /// </summary>
    public static bool EnableWomenWorldCup => ReadIntFromPrefs(CONFIG_NAME.enable_women_worldcup) == 1;
    public static bool PlayerDevelopment => ReadIntFromPrefs(CONFIG_NAME.playerDevelopment) != 0;
    public static int AdMinInterval => ReadIntFromPrefs(CONFIG_NAME.ad_min_interval);
    public static int InMatchInterstitial => ReadIntFromPrefs(CONFIG_NAME.in_match_interstitial);
    public static int InputTestConfig => ReadIntFromPrefs(CONFIG_NAME.InputTestConfig);

    /// <summary>True for the lower edge of the screen.</summary>
    public static bool InMatchBannerPosition => ReadFromPrefs(CONFIG_NAME.in_match_banner_pos) != "top";

    public static bool EarnSendToFacebook => ReadBoolFromPrefs(CONFIG_NAME.EarnSendToFacebook);
    public static bool IOSAudit => false;

    /// <summary>Injury risk by fatigue for three kinds of players; null when the value has not three parts.</summary>
    public static float[]? FatigueToInjuryRate
    {
        get
        {
            var parts = ReadFromPrefs(CONFIG_NAME.fatigue_to_injury_rate).Split(',');
            if (parts.Length != 3) return null;
            // A part that is no number keeps the rate already in its place: from the initial
            // rates, "0.2,x,0.05" gives .2, .1 and .05.
            for (var i = 0; i < 3; i++)
                if (FloatUS.TryParse(parts[i], out var rate)) _fatigueRate[i] = rate;
            return _fatigueRate;
        }
    }

    /// <summary>The same; a value without three parts leaves the rates as they last were.</summary>
    public static IReadOnlyList<float> LastFatigueToInjuryRate => FatigueToInjuryRate ?? _fatigueRate;

    /// <summary>
    /// Key names must be unique, as ToDictionary throws on a repeated one.
    /// </summary>
    public static Dictionary<string, string> GetDefaultValues() => abItems.ToDictionary(i => i.keyname, i => i.defaultvalues);

    /// <summary>Gives every key without a value its default.</summary>
    public static void UsingDefaults()
    {
        // Stored values are left alone, so this can run again without losing any.
        foreach (var item in abItems)
            if (!ABTestSave.HasKey(item.keyname)) ABTestSave.SetString(item.keyname, item.defaultvalues);
        Log.Info("Default values are in use.");
    }

    public static void Refresh2DefaultConfig()
    {
        // Overwrites stored values, unlike UsingDefaults, but only for the listed keys.
        foreach (var name in Reset2DefaultOnUpgrade) ABTestSave.SetString(abItems[(int)name].keyname, abItems[(int)name].defaultvalues);
    }

    /// <summary>Takes the shipped values again; false when there are none.</summary>
    public static bool Refresh2RemoteConfig()
    {
        var values = EditorAbTest.Read();
        foreach (var (key, value) in values) ABTestSave.SetString(key, value);
        // Runs after all values are stored, because the parsers read them back from the save; with
        // nothing read, the earlier triggers stay.
        if (values.Count > 0) ParseOnNewValue();
        return values.Count > 0;
    }

    /// <summary>
    /// Removes by key name, so a setting renamed in abItems loses the value stored under its old
    /// name.
    /// </summary>
    public static void ClearNotSupportABConfig() => ABTestSave.ClearNotSupportKey(abItems.Select(i => i.keyname).ToHashSet());

    public static void SetRemoteValue(string key, string value)
    {
        // The position found here is cast to CONFIG_NAME below, which relies on abItems following
        // the order of that enum.
        var index = Array.FindIndex(abItems, i => i.keyname == key);
        // Unknown keys are ignored, and an equal value is not written again.
        if (index < 0 || ABTestSave.HasKey(key) && ABTestSave.GetString(key) == value) return;
        // Before IsReady is set, even a listed key is stored at once; afterwards its value is held
        // for the next start, so it can't change in the middle of a run.
        if (IsReady && NeedStaticConfig.Contains((CONFIG_NAME)index)) ABTestSave.SetABForNextStart(key, value);
        else ABTestSave.SetString(key, value);
    }

    /// <summary>
    /// Puts back the state held in memory only; the stored values remain.
    /// </summary>
    private static void Forget()
    {
        IsReady = false;
        _extralog = null;
        (_fatigueRate[0], _fatigueRate[1], _fatigueRate[2]) = (.13f, .1f, .07f);
        ForgetEvents();
    }
}
