using EngineMessages;

namespace HV;

/// <summary>Lets the user bind keys and gamepad buttons to the functions of attack and defence.</summary>
public sealed partial class Win_ControllerConfig : WindowBase
{
    public Button Shortpass = null!, Shot = null!, Highpass = null!, Longpass = null!, Sprint = null!, Switch = null!, Pressure = null!, Sliding = null!;

    /// <summary>The names of connected gamepads.</summary>
    public Label controllerNames = null!;

    public Button btnClose = null!;

    private bool attacking = true;

    /// <summary>Raised with the bindings for attack and for defence.</summary>
    public static event Action<IReadOnlyDictionary<InputFunction, int>, IReadOnlyDictionary<InputFunction, int>>? OnKeySaved;

    static Win_ControllerConfig() => Loop.OnReset(static () => OnKeySaved = null);

    private (Button Button, InputFunction Function)[] Buttons =>
    [
        (Shortpass, InputFunction.Shortpass), (Shot, InputFunction.Shot), (Highpass, InputFunction.Highpass), (Longpass, InputFunction.Longpass),
        (Sprint, InputFunction.Sprint), (Switch, InputFunction.Switch), (Pressure, InputFunction.Pressure), (Sliding, InputFunction.Sliding),
    ];

    public static bool IsValidGamepad(string name) => name.Length > 0 && !name.StartsWith("uinput", StringComparison.Ordinal);

    public override void OnOpen(object? parameter)
    {
        btnClose.onClick.Add(CloseWindow);
        foreach (var (button, function) in Buttons) button.onClick.Add(() => OnKeyBind(button, function));
        controllerNames.text = string.Join('\n', Input.Pads.Where(IsValidGamepad));
        controllerNames.Owner.SetActive(controllerNames.text.Length > 0);
        OnAttackDefenceSwitch(true);
    }

    /// <summary>Shows one of the two pages.</summary>
    public void OnAttackDefenceSwitch(bool attack)
    {
        EndBinding();
        attacking = attack;
        foreach (var button in new[] { Shot, Shortpass, Highpass, Longpass }) button.Owner.SetActive(attack);
        foreach (var button in new[] { Pressure, Sliding }) button.Owner.SetActive(!attack);
        ShowKeys();
    }

    public void ShowAttack() => OnAttackDefenceSwitch(true);
    public void ShowDefence() => OnAttackDefenceSwitch(false);

    public void CloseWindow() => Close();

    public override void OnClose()
    {
        EndBinding();
        Save();
        OnKeySaved?.Invoke(attKeymapping, defKeymapping);
        base.OnClose();
    }

    private void ShowKeys()
    {
        foreach (var (button, function) in Buttons)
        {
            var bound = KeyboardInputSystem.KeysOf(function, attacking, attKeymapping, defKeymapping).ToLookup(static key => key >= Keys.Pad, KeyNames.Of);
            // another function has taken its key away
            ShowCaps(button.Owner.Find("bound/keys")!, bound.Contains(false) ? [.. bound[false]] : [KeyNames.None]);
            ShowCaps(button.Owner.Find("bound/buttons")!, [.. bound[true]]);
            button.Owner.Find("bound/sign")!.SetActive(bound.Contains(true));
        }
    }

    private static void ShowCaps(SceneObject line, string[] names)
    {
        foreach (var cap in line.Children) cap.SetActive(false);
        for (var i = 0; i < names.Length; i++)
        {
            var cap = Util.getListItem(line, i);
            cap.GetInChildren<Label>()!.text = names[i];
            cap.SetActive(true);
        }
    }
}
