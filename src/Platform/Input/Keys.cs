namespace Platform;

/// <summary>Numbers of keys and gamepad buttons as bindings store them. Letters, digits and signs have those of their characters.</summary>
public static class Keys
{
    public const int Backspace = 8, Tab = 9, Enter = 13, Escape = 27, Space = 32, Delete = 127;
    public const int Up = 273, Down = 274, Right = 275, Left = 276, Home = 278, End = 279;

    /// <summary>The others up to F12 follow.</summary>
    public const int F1 = 282;

    public const int RightShift = 303, LeftShift = 304, RightControl = 305, LeftControl = 306, RightAlt = 307, LeftAlt = 308;
    public const int RightCommand = 309, LeftCommand = 310, LeftWindows = 311, RightWindows = 312, AltGr = 313;

    /// <summary>Gamepad buttons; the four in front by their place, since makers letter them differently.</summary>
    public const int Pad = 330, PadSouth = 330, PadEast = 331, PadWest = 332, PadNorth = 333, PadLeftShoulder = 334, PadRightShoulder = 335;
    public const int PadBack = 336, PadStart = 337, PadLeftStick = 338, PadRightStick = 339;
}
