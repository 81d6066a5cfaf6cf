namespace Platform;

/// <summary>Numbers of keys and gamepad buttons as bindings store them. Letters, digits and signs have those of their characters.</summary>
public static class Keys
{
    public const int Backspace = 8, Tab = 9, Enter = 13, Escape = 27, Space = 32, Delete = 127;
    public const int Up = 273, Down = 274, Right = 275, Left = 276, Home = 278, End = 279;
    public const int RightShift = 303, LeftShift = 304, RightControl = 305, LeftControl = 306, RightCommand = 309, LeftCommand = 310;

    /// <summary>Gamepad buttons: south, east, west, north, shoulders, back, start, stick presses.</summary>
    public const int Pad = 330, PadSouth = 330, PadEast = 331, PadWest = 332, PadNorth = 333, PadLeftShoulder = 334, PadRightShoulder = 335;
}
