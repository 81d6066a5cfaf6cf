using EngineMessages;

namespace HV;

/// <summary>Turns keys and gamepad buttons into input for the engine.</summary>
public sealed class KeyboardInputSystem : Component
{
    private static readonly (int Code, InputFunction Attack, InputFunction Defence)[] defaultKeys =
    [
        ('a', InputFunction.Highpass, InputFunction.Sliding),
        ('w', InputFunction.Longpass, InputFunction.Pressure),
        ('s', InputFunction.Shortpass, InputFunction.Keeperrush),
        ('d', InputFunction.Shot, InputFunction.Teampressure),
        ('e', InputFunction.Sprint, InputFunction.Sprint),
        ('q', InputFunction.Switch, InputFunction.Switch),
        (Keys.Left, InputFunction.Left, InputFunction.Left),
        (Keys.Right, InputFunction.Right, InputFunction.Right),
        (Keys.Up, InputFunction.Up, InputFunction.Up),
        (Keys.Down, InputFunction.Down, InputFunction.Down),
        (Keys.PadNorth, InputFunction.Shortpass, InputFunction.Pressure),
        (Keys.PadEast, InputFunction.Shot, InputFunction.Sliding),
        (Keys.PadWest, InputFunction.Highpass, InputFunction.Teampressure),
        (Keys.PadSouth, InputFunction.Longpass, InputFunction.Keeperrush),
        (Keys.PadLeftShoulder, InputFunction.Sprint, InputFunction.Switch),
        (Keys.PadRightShoulder, InputFunction.Sprint, InputFunction.Sprint),
    ];

    private static readonly Dictionary<InputFunction, int> None = [];

    /// <summary>Seconds by which a pass may be pressed before the keys serve attack.</summary>
    private const double Early = .4;

    /// <summary>Who hammers a key to win the ball hits it once more within so many seconds, when it has become a kick.</summary>
    internal const double Hammering = .25;

    private readonly Queue<InputEvent> pendingEvents = new();

    /// <summary>The usual keys and those that the user has bound.</summary>
    public List<KeyboardInput> keyInputs { get; private set; } = Bound(None, None);

    /// <summary>The keys serve attack, else defence.</summary>
    public bool Offensive { get; set; } = true;

    /// <summary>Binds further keys. The usual key of a function goes on working unless it got another one.</summary>
    public void OverrideKeymapping(IReadOnlyDictionary<InputFunction, int> attack, IReadOnlyDictionary<InputFunction, int> defence)
    {
        // the new table knows nothing of keys that are held
        foreach (var key in keyInputs) Release(key);
        keyInputs = Bound(attack, defence);
    }

    /// <summary>The usual keys and those that are stored as the user's own.</summary>
    public static List<KeyboardInput> Stored() => Bound(Win_ControllerConfig.ReadAttackKeymapping(), Win_ControllerConfig.ReadDefenceKeymapping());

    /// <summary>The keys of a function with these bindings.</summary>
    public static IEnumerable<int> KeysOf(
        InputFunction function, bool offensive, IReadOnlyDictionary<InputFunction, int> attack, IReadOnlyDictionary<InputFunction, int> defence) =>
        Bound(attack, defence).Where(k => k.Function(offensive) == function).Select(static k => k.code);

    public void UpdateKeyboardEvents()
    {
        foreach (var key in keyInputs)
        {
            // the buttons that skip a cutscene also kick
            if (Input.KeyDown(key.code) && !BackKey.WasTaken) Press(key);
            // it may have gone up while the match stood still
            if (!Input.Key(key.code)) Release(key);
            // who still holds it when the ball is lost wants it back
            else if (key is { KeyDown: true, offensive: true, def: InputFunction.Pressure } && !Offensive) Press(key);
            // who pressed it just before the ball was won meant a pass
            if (key is { offensive: false, def: InputFunction.Keeperrush } && Offensive && Clock.Now - key.Since < Early) Press(key);
        }
    }

    /// <summary>Lets go of everything but the sprint.</summary>
    public void ResetButton()
    {
        foreach (var key in keyInputs)
            if (key.Function(key.offensive) != InputFunction.Sprint) Release(key);
    }

    public void FetchEvents(InputData step)
    {
        while (pendingEvents.TryDequeue(out var next)) step.Events.Add(next);
    }

    protected override void Start() => OverrideKeymapping(Win_ControllerConfig.ReadAttackKeymapping(), Win_ControllerConfig.ReadDefenceKeymapping());

    protected override void OnEnable() => Win_ControllerConfig.OnKeySaved += OverrideKeymapping;
    protected override void OnDisable() => Win_ControllerConfig.OnKeySaved -= OverrideKeymapping;

    private static List<KeyboardInput> Bound(IReadOnlyDictionary<InputFunction, int> attack, IReadOnlyDictionary<InputFunction, int> defence)
    {
        List<KeyboardInput> keys = [.. defaultKeys.Select(static k => new KeyboardInput(k.Code, k.Attack, k.Defence))];
        foreach (var (function, code) in attack) KeyOf(code).off = function;
        foreach (var (function, code) in defence) KeyOf(code).def = function;
        return keys;

        KeyboardInput KeyOf(int code)
        {
            if (keys.Find(k => k.code == code) is { } known) return known;
            keys.Add(new KeyboardInput(code, InputFunction.Stop, InputFunction.Stop));
            return keys[^1];
        }
    }

    private void Press(KeyboardInput key)
    {
        Release(key);
        if (Offensive && key is { offensive: false, def: not InputFunction.Keeperrush } && key.off != key.def && Clock.Now - key.Since < Hammering) return;
        key.offensive = Offensive;
        if (key.Function(Offensive) == InputFunction.Stop) return;
        (key.KeyDown, key.Since) = (true, Clock.Now);
        Tell(InputEventType.KeyDown, key);
    }

    private void Release(KeyboardInput key)
    {
        if (!key.KeyDown) return;
        key.KeyDown = false;
        // who has pressed for long hammers no less
        if (key is { offensive: false, def: not InputFunction.Keeperrush }) key.Since = Clock.Now;
        Tell(InputEventType.KeyUp, key);
    }

    private void Tell(InputEventType type, KeyboardInput key) =>
        pendingEvents.Enqueue(new InputEvent { Type = type, Func = key.Function(key.offensive) });
}
