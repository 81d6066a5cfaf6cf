/*
 * Turns the cheat flag of the local data on and off by a sequence of taps and fits the panel to
 * it. Start binds the two halves to OnClick, which counts the matching taps in times; the last
 * match calls SwitchMode, which flips the flag and calls Refresh. Refresh shows or hides the
 * controls, restarts the clock and raises the event, and it also runs after SaveSetting.
 */
namespace HV;

/// <summary>The developers' panel. Ten taps on the two halves of the version open it, and the same ten close it again.</summary>
public sealed partial class CheatingTool : Component
{
    private const double LongestPause = 3;

    /// <summary>The half of each tap.</summary>
    private static readonly int[] cheatingSequence = [0, 1, 0, 1, 1, 0, 1, 0, 0, 1];

    /// <summary>What the language button says, in the order of the languages.</summary>
    private static readonly string[] Countries =
    [
        "United_States", "France", "Italy", "Germany", "Spain", "Japan", "Portugal", "Russia", "China", "Chinese_Taipei", "China_Hong_Kong",
        "South_Korea", "Saudi_Arabia", "Netherlands", "Turkey", "Indonesia", "Thailand", "Vietnam", "United_Kingdom", "Iran", "Poland", "Sweden", "India",
    ];

    public Label versionInfo = null!, timeInfo = null!;
    public Button language = null!, button0 = null!, button1 = null!;
    public SceneObject dumpSetting = null!;

    private Routine? clock;
    private int times;
    /// <summary>
    /// Real time of the last tap. Below zero there was none, so no pause is measured.
    /// </summary>
    private double lastClickTime = -1;

    /// <summary>Raised when the panel shows another state.</summary>
    public event Action? OnCheatingRefresh;

    public void OnClick(int index)
    {
        var now = Clock.Real;
        // A late or wrong tap drops the progress, but the next line tests the same tap again as a
        // first one. After 0, 1, 0 a further 0 is wrong, yet it leaves times at 1, not 0.
        if (lastClickTime >= 0 && now - lastClickTime >= LongestPause || index != cheatingSequence[times]) (times, lastClickTime) = (0, -1);
        if (index == cheatingSequence[times] && ++times == cheatingSequence.Length)
        {
            SwitchMode();
            return;
        }
        lastClickTime = now;
    }

    protected override void Start()
    {
        button0.onClick.Add(() => OnClick(0));
        button1.onClick.Add(() => OnClick(1));
        language.onClick.Add(NextLanguage);
        Refresh();
        ShowLanguage();
    }

    /// <summary>
    /// The count goes back first: times equals the length of the sequence here, and the next tap
    /// would read past its end.
    /// </summary>
    private void SwitchMode()
    {
        (times, lastClickTime) = (0, -1);
        var data = PlayerSetting.setting.Localdata;
        data.Cheated = !data.Cheated;
        PlayerSetting.MarkLocalDirtyFlag();
        if (data.Cheated) SoundEffect.Instance.Play(SoundID.sfx_whistle_out);
        Refresh();
    }

    private void Refresh()
    {
        versionInfo.text = VersionInfo.info;
        var on = PlayerSetting.Cheated;
        timeInfo.Owner.SetActive(on);
        dumpSetting.SetActive(on);
        language.Owner.SetActive(on);
        if (!on) CloseDump();
        // Refresh may come while the clock runs. Without this stop each call would leave one more
        // routine running.
        clock?.Stop();
        if (on) clock = Repeat(ShowTimes, 0, 1);
        OnCheatingRefresh?.Invoke();
    }

    private void ShowTimes()
    {
        // Whole seconds. With 600 on the clock, 100 back stage and 30 of ads, the play time is 500
        // and the total 530.
        var played = (int)Clock.Real - Halvorine._backStageTime;
        timeInfo.text = $"Play Time:{Written(played)}\nAd Time:{Written(Halvorine._adTime)}\nAll Time:{Written(played + Halvorine._adTime)}\n";

        static string Written(int seconds) => Utils.FormatRemainSeconds(seconds, true, false);
    }

    private void NextLanguage()
    {
        // The remainder leads from the last language, TOTAL_COUNT - 1, back to 0.
        LanguageSetting.SetLanguage((LanguageSetting.eLanguage)(((int)LanguageSetting.language + 1) % (int)LanguageSetting.eLanguage.TOTAL_COUNT));
        StringLoader.Instance.RefreshAllString();
        ShowLanguage();
        // Team names keep their text in OrgValue, so each is looked up again by its key once the
        // language has changed.
        foreach (var team in TeamDataManager.AllProtos) team.TeamName.OrgValue = GameData.GetString(team.TeamName.StrKey);
    }

    /// <summary>
    /// The number of the language is the index, so a new language needs its entry in Countries, or
    /// this throws.
    /// </summary>
    private void ShowLanguage() => language.Owner.GetInChildren<Label>()!.text = Countries[(int)LanguageSetting.language];
}
