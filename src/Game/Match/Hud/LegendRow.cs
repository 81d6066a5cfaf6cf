using EngineMessages;

namespace HV;

/// <summary>Writes one line of the legend on a row with the children "key", "disc" and "what".</summary>
internal static class LegendRow
{
    /// <param name="keys">What the keys are bound to.</param>
    public static void Show(SceneObject row, LegendLine line, bool attack, bool pad, List<KeyboardInput> keys)
    {
        var key = KeysOf(line, attack, pad, keys);
        var round = pad && key.Length <= 2;
        foreach (var (name, on) in new[] { ("key", !round), ("disc", round) })
        {
            var cap = row.Find(name)!;
            cap.SetActive(on);
            cap.Find("Text")!.Get<Label>()!.text = key;
        }
        row.Find("what")!.Get<Label>()!.text = StringLoader.Instance.GetString(line.Text);
    }

    private static string KeysOf(LegendLine line, bool attack, bool pad, List<KeyboardInput> keys)
    {
        var arrows = pad ? "L" : line.Arrows;
        if (line.Function is not { } function) return arrows;
        var key = KeyOf(function, attack, pad, keys);
        return line.Arrows.Length > 0 ? $"{key} + {arrows}" : key;
    }

    /// <summary>Of several keys the one that the user bound himself.</summary>
    public static string KeyOf(InputFunction function, bool attack, bool pad, List<KeyboardInput> keys) =>
        keys.FindLast(k => k.Function(attack) == function && k.code >= Keys.Pad == pad) is { } key ? KeyNames.Of(key.code) : KeyNames.None;
}
