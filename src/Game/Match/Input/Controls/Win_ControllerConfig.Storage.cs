using EngineMessages;

namespace HV;

public sealed partial class Win_ControllerConfig
{
    private const int NoKey = -1;

    /// <summary>Each is stored once and serves both pages.</summary>
    private static readonly InputFunction[] OnBothPages = [InputFunction.Sprint, InputFunction.Switch];

    private static readonly InputFunction[] att_controller_keys =
        [InputFunction.Shortpass, InputFunction.Shot, InputFunction.Highpass, InputFunction.Longpass, .. OnBothPages];

    private static readonly InputFunction[] def_controller_keys = [.. OnBothPages, InputFunction.Pressure, InputFunction.Sliding];

    private readonly Dictionary<InputFunction, int> attKeymapping = ReadAttackKeymapping(), defKeymapping = ReadDefenceKeymapping();

    public static Dictionary<InputFunction, int> ReadAttackKeymapping() => ReadKeymapping(att_controller_keys);
    public static Dictionary<InputFunction, int> ReadDefenceKeymapping() => ReadKeymapping(def_controller_keys);

    /// <summary>The stored bindings of these functions.</summary>
    public static Dictionary<InputFunction, int> ReadKeymapping(IEnumerable<InputFunction> functions) =>
        functions.Select(static f => (Function: f, Key: EasySave.GetInt(f.ToString(), NoKey)))
            .Where(static binding => binding.Key >= 0)
            .ToDictionary();

    /// <summary>The key leaves whatever had it on the same page.</summary>
    private void Bind(InputFunction function, int key)
    {
        Dictionary<InputFunction, int>[] pages = OnBothPages.Contains(function) ? [attKeymapping, defKeymapping] : [attacking ? attKeymapping : defKeymapping];
        foreach (var other in pages.SelectMany(static page => page).Where(binding => binding.Value == key).ToList()) Forget(other.Key);
        foreach (var page in pages) page[function] = key;
    }

    private void Forget(InputFunction function)
    {
        attKeymapping.Remove(function);
        defKeymapping.Remove(function);
    }

    private void Save()
    {
        foreach (var function in att_controller_keys.Union(def_controller_keys))
        {
            var key = attKeymapping.GetValueOrDefault(function, defKeymapping.GetValueOrDefault(function, NoKey));
            if (key != EasySave.GetInt(function.ToString(), NoKey)) EasySave.SetInt(function.ToString(), key);
            Log.Info($"map {function} -> {key}");
        }
    }
}
