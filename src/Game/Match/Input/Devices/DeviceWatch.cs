namespace HV;

/// <summary>Knows the device that the user plays with. The match waits when his gamepad is gone.</summary>
public sealed class DeviceWatch : Component
{
    private const int PadButtons = 20;

    public TestSample match = null!;

    /// <summary>The controls on the screen. They always work but are seen only while the mouse plays.</summary>
    public CanvasGroup touchControls = null!;

    /// <summary>Everything over the picture of the match; it gives way to the statistics.</summary>
    public CanvasGroup hud = null!;

    /// <summary>Windows that only show something while play goes on.</summary>
    private static readonly string[] Passing = ["", WindowID.Win_MatchEvent, WindowID.Win_Fade, WindowID.Win_Splash];

    private int pads;

    public InputDevice Device { get; private set; }

    protected override void Awake()
    {
        pads = Input.Pads.Count;
        touchControls.alpha = 0;
    }

    protected override void Update()
    {
        // during play keys steer players, not buttons
        Focus.Blocked = Passing.Contains(ViewManager.Instance.CurrentWindowId);
        hud.alpha = Focus.Blocked ? 1 : 0;
        Device = Used() ?? Device;
        touchControls.alpha = Device == InputDevice.Pointer ? 1 : 0;
        if (Input.Pads.Count < pads && Device == InputDevice.Gamepad && match.CurrentState == AIMatchState.Runing && Focus.Blocked) match.btnSetting.onClick.Invoke();
        pads = Input.Pads.Count;
    }

    protected override void OnDisable() => Focus.Blocked = false;

    private static InputDevice? Used()
    {
        for (var i = 0; i < PadButtons; i++)
            if (Input.Key(Keys.Pad + i)) return InputDevice.Gamepad;
        if (Input.AnyKeyDown) return InputDevice.Keyboard;
        var arrows = Input.Key(Keys.Up) || Input.Key(Keys.Down) || Input.Key(Keys.Left) || Input.Key(Keys.Right);
        if (!arrows && TouchInputSystem.DeviceStick() != Vector2.Zero) return InputDevice.Gamepad;
        // a press on a window's button doesn't count: its release comes when the window is gone
        return Input.Touches is [{ Phase: TouchPhase.Began }] && Focus.Blocked ? InputDevice.Pointer : null;
    }
}
