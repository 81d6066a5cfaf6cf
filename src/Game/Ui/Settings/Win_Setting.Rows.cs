/*
 * Runs the rows of the settings window that are changed in steps: an Update method moves the
 * current value, has it stored and writes it into the row. RefreshRows, called when the window
 * opens, fills them with step 0, and the difficulty and camera rows as well. It lists the
 * commentators first because UpdateCommentator indexes that list. The commentator's language is
 * kept by Commentator and the frame rate by ConfigFramerate; the other stepped rows here write
 * through Store.
 */
using static HV.LanguageSetting;

namespace HV;

public sealed partial class Win_Setting
{
    /// <summary>
    /// Percent. The speed itself is stored, not its index, and playSpeedStr must keep the same
    /// order.
    /// </summary>
    private static readonly int[] playSpeed = [90, 95, 100];
    private static readonly string[] playSpeedStr = ["slow", "normal", "fast"];
    private static readonly string[] substitutionStr = ["prompt", "auto", "manual"];

    public SceneObject commentator = null!, SubstitutionOption = null!, matchDurationOption = null!;
    public SceneObject joystickType = null!, framerateOption = null!, playSpeedOption = null!;

    private List<(string Label, eLanguage Language)> commentorLan = [];
    private int idx;

    // each of these takes a step; 0 only shows the value

    public void UpdateCommentator(int step)
    {
        // idx is -1 when the current language isn't in the list. Wrapped then gives the last
        // entry, English, which is saved even with step 0.
        idx = Wrapped(idx + step, commentorLan.Count);
        Commentator.language = commentorLan[idx].Language;
        Commentator.SaveLanguage();
        Show(commentator, commentorLan[idx].Label);
    }

    public void UpdateSubstitutionOption(int step) =>
        Show(SubstitutionOption, substitutionStr[Store("SubstitutionOption", Wrapped(GetSubstitutionOption() + step, substitutionStr.Length))]);

    public void UpdateMatchDuration(int step)
    {
        var shown = MatchDurationDisplay[GetMatchLenghtPlant()];
        // A plan whose first two lengths read the same, such as 6 and 6, offers no choice and gets
        // no arrows. Steps don't change the plan, so this is settled at step 0, which isn't logged
        // as a change.
        if (step == 0) ShowArrows(matchDurationOption, shown[0] != shown[1], shown[0] != shown[1]);
        else EventLog.LogEvent("change_match_duration");
        var next = EasySave.GetInt("match_duration", UsualDuration) + step;
        // An index stored under a longer plan may not fit this one: 3 under a plan of two lengths
        // becomes 0, as in DurationIndex, and is written back.
        next = Store("match_duration", next < 0 ? 1 : next >= shown.Length ? 0 : next);
        Show(matchDurationOption, "minute", shown[next]);
    }

    public void UpdateJoystickType(int step)
    {
        var type = Store("JoystickType", Wrapped(GetJoystickType() + step, 2));
        OnChangeJoystickType?.Invoke(type);
        Show(joystickType, type == 1 ? "fixed_mode" : "free_mode");
    }

    public void UpdateFramerate(int step)
    {
        // The rates stop at their ends instead of wrapping, so the arrows are set anew at each
        // step: with 30 and 60 on offer, 60 leaves only the lower one.
        var rates = ConfigFramerate.Inst;
        if (step == 0) rates.InitOptionUI(ShowRate);
        else if (step > 0) rates.IncreaseFrameRate(ShowRate);
        else rates.DecreaseFrameRate(ShowRate);

        void ShowRate(int rate, bool lower, bool higher)
        {
            // The bare number goes straight into the label, whereas Show would take it for the id
            // of a text.
            Value(framerateOption).Get<Label>()!.text = $"{rate}";
            ShowArrows(framerateOption, lower, higher);
        }
    }

    public void UpdatePlaySpeed(int step)
    {
        // A stored speed outside the list counts as the last one: 97 gives index 2, and step 0
        // then stores 100. With nothing stored, 95 gives index 1, "normal".
        var now = Array.IndexOf(playSpeed, EasySave.GetInt("PlaySpeed", UsualSpeed));
        var next = Wrapped((now < 0 ? playSpeed.Length - 1 : now) + step, playSpeed.Length);
        Store("PlaySpeed", playSpeed[next]);
        Show(playSpeedOption, playSpeedStr[next]);
    }

    private void RefreshRows()
    {
        ListCommentators();
        UpdateDifficulty(GetCommonDifficulty());
        UpdateCommentator(0);
        UpdateSubstitutionOption(0);
        UpdateMatchDuration(0);
        ShowCamera();
        UpdateJoystickType(0);
        UpdateFramerate(0);
        UpdatePlaySpeed(0);
    }

    /// <summary>English is always there and stands last.</summary>
    private void ListCommentators()
    {
        commentorLan = [.. CommentatorBundleLoader.Instance.GetSupported().Select(static l => (LabelOf(l), l)), ("English", eLanguage.EN)];
        idx = commentorLan.FindIndex(static c => c.Language == Commentator.language);
        ShowArrows(commentator, commentorLan.Count > 1, commentorLan.Count > 1);
    }

    /// <summary>
    /// Gives ids of texts, which Show passes to SetString. ES and ES_ES are two entries with
    /// different names.
    /// </summary>
    private static string LabelOf(eLanguage language) => language switch
    {
        eLanguage.FR => "French",
        eLanguage.IT => "Italian",
        eLanguage.DE => "German",
        eLanguage.ES => "Spanish_South_America",
        eLanguage.JA => "Japanese",
        eLanguage.PT => "Portuguese",
        eLanguage.RU => "Russian",
        eLanguage.KO => "Korean",
        eLanguage.AR => "Arabic",
        eLanguage.TR => "Turkey",
        eLanguage.ID => "Indonesia",
        eLanguage.TH => "Thai",
        eLanguage.VI => "Vietnamese",
        eLanguage.ES_ES => "Spanish",
        _ => "",
    };

    /// <summary>
    /// Hands the value back so that a row can store and show it in one expression.
    /// </summary>
    private static int Store(string key, int value)
    {
        EasySave.SetInt(key, value);
        return value;
    }

    /// <summary>Below the first comes the last, beyond the last the first.</summary>
    private static int Wrapped(int index, int count) => index < 0 ? count - 1 : index >= count ? 0 : index;

    private static SceneObject Value(SceneObject row) => row.Find("value/Text")!;
    private static void Show(SceneObject row, string text, params object[] args) => Value(row).AddComponentNotExist<StringID>().SetString(text, args);

    private static void ShowArrows(SceneObject row, bool lower, bool higher)
    {
        row.Find("value/less")!.SetActive(lower);
        row.Find("value/more")!.SetActive(higher);
    }
}
