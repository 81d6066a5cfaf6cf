namespace HV;

/// <summary>Short names of keys and gamepad buttons, as they stand on them.</summary>
public static class KeyNames
{
    /// <summary>In the place of a name where there is no key.</summary>
    public const string None = "–";

    private static readonly Dictionary<int, string> Named = new()
    {
        [Keys.Space] = "␣",
        [Keys.Up] = "↑",
        [Keys.Down] = "↓",
        [Keys.Left] = "←",
        [Keys.Right] = "→",
        [Keys.RightShift] = "⇧",
        [Keys.LeftShift] = "⇧",
        [Keys.RightControl] = "Ctrl",
        [Keys.LeftControl] = "Ctrl",
        [Keys.RightAlt] = "Alt",
        [Keys.LeftAlt] = "Alt",
        [Keys.AltGr] = "Alt Gr",
        [Keys.RightCommand] = "Cmd",
        [Keys.LeftCommand] = "Cmd",
        [Keys.RightWindows] = "Win",
        [Keys.LeftWindows] = "Win",
        [Keys.PadSouth] = "A",
        [Keys.PadEast] = "B",
        [Keys.PadWest] = "X",
        [Keys.PadNorth] = "Y",
        [Keys.PadLeftShoulder] = "LB",
        [Keys.PadRightShoulder] = "RB",
        [Keys.PadBack] = "Back",
        [Keys.PadStart] = "Start",
        [Keys.PadLeftStick] = "LS",
        [Keys.PadRightStick] = "RS",
    };

    public static string Of(int key) => Named.GetValueOrDefault(key) ?? (key >= Keys.Pad ? $"{key - Keys.Pad}" : ((char)key).ToString().ToUpperInvariant());
}
