using EngineMessages;

namespace HV;

/// <summary>Buttons and a stick on the screen. It also adds the stick of the other devices to every step.</summary>
public sealed partial class TouchInputSystem : Component
{
    /// <summary>By type: one that appears where it is touched, one that keeps its place.</summary>
    public List<Joystick> joysticks = [];

    /// <summary>The captions; the parent of each is its button.</summary>
    public List<Label> textControls = [];

    /// <summary>Seen only in attack.</summary>
    public List<SceneObject> offensiveFlag = [];

    public SceneObject singlePass = null!;
    public Button save_left = null!, save_rigth = null!;

    /// <summary>Arrows and a gamepad's stick steer, and win over the stick on the screen.</summary>
    public bool enableJoystick = true;

    private static readonly Color Resting = Styles.ParseColor("white 45%"), Lit = Styles.ParseColor("lime");

    // the stick's two events serve every step again
    private readonly InputEvent horizontal = new() { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Horizontal };
    private readonly InputEvent vertical = new() { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Vertical };

    private readonly string[][] buttonTexts = [["sprint", "shoot", "through", "pass"], ["sprint", "tackle", "press", "switch"]];
    private readonly Queue<InputEvent> pendingEvents = new();
    private Joystick joystick = null!;
    private bool _Offensive = true, saveLeftDown, saveRightDown;

    /// <summary>The buttons serve attack, else defence. At a change all but the sprint is let go; a held button that now presses does so at once.</summary>
    public bool Offensive
    {
        get => _Offensive;
        set
        {
            var presses = !value && _Offensive && touchInputs[PressButton].keyDown;
            if (value != _Offensive) ResetButton(skipSprintBtn: true);
            _Offensive = value;
            if (presses) OnPointerDown(PressButton);
            for (var i = 0; i < textControls.Count; i++) textControls[i].text = buttonTexts[value ? 0 : 1][i];
            foreach (var flag in offensiveFlag) flag.SetActive(value);
        }
    }

    /// <summary>A hand steers with the stick on the screen.</summary>
    internal bool IsPushed => joystick.Direction != Vector2.Zero;

    public void InitButtonTexts(Func<string, string> loader)
    {
        foreach (var row in buttonTexts)
            for (var i = 0; i < row.Length; i++) row[i] = loader(row[i]);
        singlePass.GetInChildren<Label>()!.text = loader("throw");
        save_left.Owner.SetActive(false);
        save_rigth.Owner.SetActive(false);
        save_left.onClick.Add(() => Save(InputFunction.Left, ref saveLeftDown));
        save_rigth.onClick.Add(() => Save(InputFunction.Right, ref saveRightDown));
    }

    public void ChangeJoystickType(int type)
    {
        for (var i = 0; i < joysticks.Count; i++) joysticks[i].Owner.SetActive(i == type);
        joystick = joysticks[type];
    }

    /// <summary>Adds the pending events and always the two axes of the stick.</summary>
    public void FetchEvents(InputData step)
    {
        SprintByStick();
        while (pendingEvents.TryDequeue(out var next)) step.Events.Add(next);
        var stick = enableJoystick ? DeviceStick() : Vector2.Zero;
        if (stick == Vector2.Zero) stick = joystick.Direction;
        (horizontal.Jaxisvalue, vertical.Jaxisvalue) = (stick.X, stick.Y);
        step.Events.Add(horizontal);
        step.Events.Add(vertical);
    }

    /// <summary>At a throw-in one button takes the place of the four.</summary>
    public void ShowSinglePass(bool show)
    {
        ShowButtons(!show);
        if (show != singlePass.ActiveSelf) ResetButton(skipSprintBtn: false);
        singlePass.SetActive(show);
    }

    /// <summary>Before a penalty of the opponent the user chooses a side.</summary>
    public void ShowSaveButton(bool show)
    {
        ShowButtons(!show);
        joystick.Owner.SetActive(!show);
        save_left.Owner.SetActive(show);
        save_rigth.Owner.SetActive(show);
        if (show) return;
        if (saveRightDown) Tell(InputEventType.KeyUp, InputFunction.Right);
        if (saveLeftDown) Tell(InputEventType.KeyUp, InputFunction.Left);
        saveRightDown = saveLeftDown = false;
    }

    protected override void Awake() => ChangeJoystickType(0);

    protected override void Update()
    {
        PressByMouse();
        for (var i = 0; i < textControls.Count; i++) Light(textControls[i].Owner.Parent!, touchInputs[i].keyDown);
        Light(joystick.background.Owner, touchInputs[SprintButton].keyDown);
    }

    protected override void OnDisable() => ResetButton(skipSprintBtn: false);

    /// <summary>The stick of keyboard or gamepad, right and up positive.</summary>
    internal static Vector2 DeviceStick()
    {
        float h = Input.Axis("Horizontal"), v = Input.Axis("Vertical");
        // held arrows come swapped and turned round
        var arrows = Input.Key(Keys.Up) || Input.Key(Keys.Down) || Input.Key(Keys.Left) || Input.Key(Keys.Right);
        return arrows ? new Vector2(-v, -h) : new Vector2(h, v);
    }

    /// <summary>One choice for each penalty.</summary>
    private void Save(InputFunction side, ref bool down)
    {
        Tell(InputEventType.KeyDown, side);
        down = true;
        save_left.Owner.SetActive(false);
        save_rigth.Owner.SetActive(false);
    }

    private static void Light(SceneObject control, bool on) => control.Get<CutRect>()!.border = on ? Lit : Resting;

    private void ShowButtons(bool show)
    {
        foreach (var text in textControls) text.Owner.Parent!.SetActive(show);
    }

    private void Tell(InputEventType type, InputFunction function) => pendingEvents.Enqueue(new InputEvent { Type = type, Func = function });
}
