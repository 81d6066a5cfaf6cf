/*
 * Shows the stored settings as text, or the tunable values as editable rows, and loads back what
 * was edited. A dump method fills its view and then calls Open, which keeps the type in
 * _currentDump and puts the save button in place of the dump controls. SaveSetting picks the
 * loader by that type, so a dump must have been opened before it.
 */
namespace HV;

public sealed partial class CheatingTool
{
    public SceneObject saveSetting = null!, _abList = null!, _abItem = null!;
    public InputField inputSetting = null!;

    private DumpType _currentDump;

    public void DumpSetting() => ShowText(DumpType.DumpAll);
    public void DumpSyncData() => ShowText(DumpType.DumpSyncData);

    /// <summary>The tunable values, a row each.</summary>
    public void DumpABTest()
    {
        var values = PlayerSetting.DumpABTest();
        var rows = _abItem.Parent!;
        for (var i = 0; i < values.Count; i++)
        {
            // Rows already there are used again and the template is cloned only for the shortfall:
            // 1 child and 3 values make two clones.
            var row = i < rows.Children.Count ? rows.Children[i] : _abItem.Clone(rows);
            row.SetActive(true);
            Key(row).text = values[i].key;
            Value(row).text = values[i].value;
        }
        // Rows left from a longer list are hidden, not removed. SaveSetting skips hidden rows, so
        // their old texts are not loaded.
        for (var i = values.Count; i < rows.Children.Count; i++) rows.Children[i].SetActive(false);
        Open(DumpType.DumpABtest);
    }

    /// <summary>Takes over what was edited.</summary>
    public void SaveSetting()
    {
        if (_currentDump == DumpType.DumpABtest)
            PlayerSetting.LoadDumpABTest(_abItem.Parent!.Children.Where(static row => row.ActiveSelf).Select(static row => (Key(row).text, Value(row).text)));
        else
            PlayerSetting.LoadDump(inputSetting.text, _currentDump);
        CloseDump();
        // Open hid the dump controls and CloseDump doesn't bring them back; Refresh does while
        // cheating is on.
        Refresh();
        SoundEffect.Instance.Init();
    }

    public void clearSvae()
    {
        PlayerSetting.Clear();
        Prefs.SetInt("review_clicked", 0);
        Prefs.SetInt("review_show", 0);
        Loop.Quit();
    }

    public void refreshRemoteConfig()
    {
        var done = ABTest.Refresh2RemoteConfig();
        // Only a successful refresh hands Quit to the window; after a failure the parameter is
        // null.
        ViewManager.Instance.OpenWindow<Win_Confirm>(WindowID.Win_Confirm, parameter: done ? new Action(Loop.Quit) : null)
            ?.Fill(done ? "Refresh Remote Config succeeded" : "Refresh Remote Config failed", "ok", "cancel");
    }

    private void ShowText(DumpType type)
    {
        inputSetting.text = PlayerSetting.DumpToString(type);
        Open(type);
    }

    private void Open(DumpType type)
    {
        _currentDump = type;
        dumpSetting.SetActive(false);
        saveSetting.SetActive(true);
        _abList.SetActive(type == DumpType.DumpABtest);
        inputSetting.Owner.SetActive(type != DumpType.DumpABtest);
    }

    private void CloseDump()
    {
        saveSetting.SetActive(false);
        _abList.SetActive(false);
        inputSetting.Owner.SetActive(false);
    }

    /// <summary>
    /// Key and Value go by the order of the children: the label first, the input field second.
    /// </summary>
    private static Label Key(SceneObject row) => row.Children[0].Get<Label>()!;
    private static InputField Value(SceneObject row) => row.Children[1].Get<InputField>()!;
}
