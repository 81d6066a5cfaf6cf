using EngineMessages;

namespace HV;

public sealed partial class Win_ControllerConfig
{
    private static readonly InputFunction[] att_controller_keys =
        [InputFunction.Shortpass, InputFunction.Shot, InputFunction.Highpass, InputFunction.Longpass, InputFunction.Sprint];

    private static readonly InputFunction[] def_controller_keys = [InputFunction.Switch, InputFunction.Sprint, InputFunction.Pressure, InputFunction.Sliding];

    private readonly Dictionary<InputFunction, int> attKeymapping = ReadAttackKeymapping(), defKeymapping = ReadDefenceKeymapping();

    // both pages store the sprint under the same name
    private bool sprintOfAttack, sprintOfDefence;

    public static Dictionary<InputFunction, int> ReadAttackKeymapping() => ReadKeymapping(att_controller_keys);
    public static Dictionary<InputFunction, int> ReadDefenceKeymapping() => ReadKeymapping(def_controller_keys);

    /// <summary>The stored bindings of these functions.</summary>
    public static Dictionary<InputFunction, int> ReadKeymapping(IEnumerable<InputFunction> functions) =>
        functions.Select(static f => (Function: f, Key: EasySave.GetInt(f.ToString(), -1)))
            .Where(static binding => binding.Key >= 0)
            .ToDictionary();

    private void Bind(InputFunction function, int key)
    {
        (attacking ? attKeymapping : defKeymapping)[function] = key;
        if (function != InputFunction.Sprint) return;
        if (attacking) sprintOfAttack = true;
        else sprintOfDefence = true;
    }

    /// <summary>A sprint that was bound for attack alone is not lost to the old one of the defence.</summary>
    private void Save()
    {
        foreach (var (function, key) in attKeymapping) EasySave.SetInt(function.ToString(), key);
        foreach (var (function, key) in defKeymapping)
            if (function != InputFunction.Sprint || sprintOfDefence || !sprintOfAttack) EasySave.SetInt(function.ToString(), key);
        foreach (var (function, key) in attKeymapping.Concat(defKeymapping)) Log.Info($"map {function} -> {key}");
    }
}
