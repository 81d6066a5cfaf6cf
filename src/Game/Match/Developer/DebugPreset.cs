/*
 * Ask clones the panel under the match, hands it the match and then waits frame by frame. Start
 * fills the panel with rows, each made by CreateOption from a list of texts, a current value and a
 * handler that writes the chosen text into the match's tuning, its play speed or the celebration
 * override. Hiding the panel, by the start button or after a replay has loaded, is what lets Ask
 * finish.
 */
using System.Globalization;

namespace HV;

/// <summary>For developers: changes the tuning of a match before it starts. The match waits until the panel is hidden.</summary>
public sealed class DebugPreset : Component
{
    private const string Template = "Assets/Match/DebugPreset.prefab";

    private static readonly string[] Celebrations =
    [
        "None", "celebration_jump_punch", "celebration_quenbrook", "celebration_sorvilla", "celebration_sorvilla_shrug",
        "cele_kiss_female", "cele_dance_female", "cele_raisehands_female", "cele_drink_female", "cele_archery_female",
        "celebration_dremont_peace", "celebration_slide", "celebration_pelquist", "celebration_varnage",
    ];

    public DebugOption templateOption = null!;
    public Button btnStart = null!, btnReplay = null!, btnWin = null!, btnLose = null!;

    /// <summary>
    /// Set by Ask straight after cloning; Start reads the fixture and the tuning through it, so it
    /// must be there first.
    /// </summary>
    internal TestSample sample { get; set; } = null!;

    private MatchTuning Tuning => sample.tuning;

    /// <summary>Shows the panel over the match and ends when it is hidden or no longer wanted.</summary>
    public static IEnumerator Ask(TestSample match, Func<bool> wanted)
    {
        // If the prefab can't be loaded the coroutine ends at once, and the match goes on without
        // the panel.
        if (ResourcesManager.Instance.LoadPrefab(Template)?.Clone(match.Owner) is not { } panel) yield break;
        panel.Get<DebugPreset>()!.sample = match;
        // Closed only once there is a panel to show instead.
        ViewManager.Instance.CloseWindow(WindowID.Win_Loading, withAnim: false);
        while (wanted() && panel.ActiveSelf) yield return null;
        // Needed when the wait ended because wanted() turned false; after Hide it changes nothing.
        panel.SetActive(false);
    }

    /// <summary>
    /// The default is compared as text, so it must be spelled just as in the options. If it isn't
    /// among them, the row shows the first option while the tuning keeps its own value until
    /// someone picks another.
    /// </summary>
    public void CreateOption(string name, IEnumerable<string> options, Action<string> onValue, object defaultvalue)
    {
        var row = templateOption.Owner.Clone(templateOption.Owner.Parent).Get<DebugOption>()!;
        var list = row.Dropdown;
        row.Owner.Name = row.Text.text = name;
        list.options = [.. options];
        var usual = TextOf(defaultvalue);
        var chosen = list.options.IndexOf(usual);
        if (chosen < 0) Log.Warn($"wrong default value {usual} for option {name}");
        list.SetQuiet(Math.Max(chosen, 0));
        // Added after the default has been selected, so building a row can't write to the tuning.
        list.onChange.Add(index => onValue(list.options[index]));
        row.Owner.SetActive(true);
    }

    public void OnChangeFormation1(string value) { }
    public void OnChangeFormation2(string value) { }
    /// <summary>
    /// The list offers percentages but the tuning holds fractions: "75" is stored as .75.
    /// </summary>
    public void OnChangeUserAbility(string value) => Tuning.player_ability[sample.UserTeamId] = Whole(value, 1, 100) / 100f;
    public void OnChangeCpuAbility(string value) => Tuning.player_ability[sample.OpponentId] = Whole(value, 1, 100) / 100f;
    public void OnChangeDifficult(string value) => Tuning.match_difficult = Math.Clamp(FloatUS.Parse(value), 0, 10);
    public void OnChangeAutoSwitchPlayerLevel(string value) => Tuning.autoSwitchPlayerLevel = Whole(value, 0, 10);
    public void OnPassPower(string value) => Tuning.PowerAssist = IntUS.Parse(value);
    public void OnPassDir(string value) => Tuning.DirectionAssist = IntUS.Parse(value);
    public void OnChangeTime(string value) => Tuning.match_duration = Whole(value, 1, 30);

    /// <summary>Runs the last recorded match again. Without a recording the panel stays.</summary>
    public void OnReplay()
    {
        if (!sample.matchReplay.Load()) return;
        sample.LoadDebugReplayUI();
        Hide();
    }

    public void FakeFinish(bool win) => sample.FakeFinishMatch(win);

    protected override void Start()
    {
        // The template row stays hidden and serves only to be cloned; CreateOption shows each
        // copy. This comes before the rows are added.
        templateOption.Owner.SetActive(false);
        AddTeamRows();
        AddControlRows();
        AddEngineRows();
        // The choice goes to a static field, not to this match's tuning, so it outlasts the panel.
        CreateOption("CelebrationAnimation", Celebrations, static clip => NormalCelebrationState.debugAnim = clip, Celebrations[0]);
        btnStart.onClick.Add(Hide);
        btnReplay.onClick.Add(OnReplay);
        btnWin.onClick.Add(() => FakeFinish(win: true));
        btnLose.onClick.Add(() => FakeFinish(win: false));
        Focus.Current = btnStart;
    }

    private void Hide() => Owner.SetActive(false);

    private void AddTeamRows()
    {
        var fixture = sample.Fixture;
        // Indexed by team id, so 0 has to be the home team and 1 the away team.
        TeamsData[] teams = [fixture.homeTeam, fixture.awayTeam];
        CreateOption("Formation1", GameData.formations.Keys, OnChangeFormation1, FormationOf(teams[sample.UserTeamId]));
        CreateOption("Formation2", GameData.formations.Keys, OnChangeFormation2, FormationOf(teams[sample.OpponentId]));
        // Rounded to a whole percentage so that the text can match a step: an ability of .756 is
        // shown as 76.
        CreateOption("UserAbility", Steps(50, 100), OnChangeUserAbility, MathF.Round(Tuning.player_ability[sample.UserTeamId] * 100));
        CreateOption("CpuAbility", Steps(50, 100), OnChangeCpuAbility, MathF.Round(Tuning.player_ability[sample.OpponentId] * 100));
        CreateOption("Difficulty", Steps(0, 10, .5m), OnChangeDifficult, Tuning.match_difficult);
    }

    private void AddControlRows()
    {
        CreateOption("Auto Switch Player", Steps(0, 10), OnChangeAutoSwitchPlayerLevel, Tuning.autoSwitchPlayerLevel);
        CreateOption("Power Assist", Steps(0, 10), OnPassPower, Tuning.PowerAssist);
        CreateOption("Direction Assist", Steps(0, 10), OnPassDir, Tuning.DirectionAssist);
        // The cast loses nothing, as the steps are whole numbers: 500, 600 and so on to 1000.
        Add("Shoot Charge Time", Steps(500, 1000, 100), Tuning.shoot_charge_max_time, value => Tuning.shoot_charge_max_time = (int)value);
        Add("Pass Charge Time", Steps(500, 1000, 100), Tuning.pass_charge_max_time, value => Tuning.pass_charge_max_time = (int)value);
        Add("Play Speed", ["0.8", "0.9", "0.95", "1", "1.1", "2", "4", "10", "20"], sample.PlaySpeed, value => sample.PlaySpeed = value);
    }

    private void AddEngineRows()
    {
        // The handlers below keep this one object, whereas those using Tuning look it up again at
        // each change.
        var t = Tuning;
        string[] reactions = ["80", "120", "160", "200", "300", "400", "440"];
        // At most seven decimals, within the eight that TextOf writes, so a default can still be
        // found here.
        string[] fatigues = ["0.00002", "0.0000225", "0.000025", "0.0000275", "0.00003", "0.000035", "0.00004", "0.00005"];
        Add("Receiver Stopping Time", Steps(.1m, .7m, .1m), t.max_receiver_stopping_time, value => t.max_receiver_stopping_time = value);
        Add("Max Reaction Time", reactions, t.max_physical_reaction_time, value => t.max_physical_reaction_time = value);
        // A bool is no IFormattable, so TextOf gives "True" or "False", the same spelling as these
        // options.
        CreateOption("Attacking Run", ["False", "True"], value => t.ai_attack_run = bool.Parse(value), t.ai_attack_run);
        Add("fatigue_factor_inv", fatigues, t.fatigue_factor_inv, value => t.fatigue_factor_inv = value);
        Add("fatigue_stamina_factor", Steps(.8m, 1.2m, .1m), t.fatigue_stamina_factor, value => t.fatigue_stamina_factor = value);
        Add("ability_pow", Steps(1, 4), t.ability_pow, value => t.ability_pow = value);
        Add("shot_desired_power_min", Steps(.4m, .8m, .1m), t.shot_desired_power_min, value => t.shot_desired_power_min = value);
        // Fine steps where small values matter in the list, then coarser ones: 1 to 49 singly, 50
        // to 100 by tens, and 110, 160 up to 360. The ranges don't overlap, so no value appears
        // twice.
        Add("sliding_rate", [.. Steps(1, 49), .. Steps(50, 100, 10), .. Steps(110, 360, 50)], t.sliding_rate, value => t.sliding_rate = value);
    }

    /// <summary>
    /// For float settings: the text is parsed before it reaches the setter, and nothing is clamped,
    /// so the list alone sets the range.
    /// </summary>
    private void Add(string name, IEnumerable<string> numbers, float usual, Action<float> set) =>
        CreateOption(name, numbers, value => set(FloatUS.Parse(value)), usual);

    /// <summary>
    /// The name is built from the roles in the order of the slots, and has to equal a key of
    /// GameData.formations to be preselected.
    /// </summary>
    private static string FormationOf(TeamsData team) => FormationTool.GetFormationName(team.formationInUse.Select(static slot => slot.Role));

    /// <summary>
    /// A number out of range is moved to the nearer limit: "150" with limits 1 and 100 gives 100.
    /// </summary>
    private static int Whole(string value, int least, int most) => Math.Clamp(IntUS.Parse(value), least, most);

    /// <summary>
    /// Both ends are included when the steps meet the last value. Decimal keeps sums of .1 exact,
    /// so .1 to .7 gives seven entries; binary fractions could drift past the end and drop the
    /// last. The step must be positive, or the loop would not end properly.
    /// </summary>
    private static IEnumerable<string> Steps(decimal first, decimal last, decimal step = 1)
    {
        for (var value = first; value <= last; value += step) yield return TextOf(value);
    }

    /// <summary>Numbers as the lists spell them: with a point, and neither exponent nor zeros at the end.</summary>
    private static string TextOf(object value) =>
        value is IFormattable number ? number.ToString("0.########", CultureInfo.InvariantCulture) : $"{value}";
}
