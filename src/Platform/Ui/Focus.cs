namespace Platform;

/// <summary>The control that keys and gamepads act on.</summary>
public static class Focus
{
    /// <summary>Only controls below this object take the focus: the top window.</summary>
    public static SceneObject? Scope { get; set; }

    /// <summary>Set during play, when keys steer players.</summary>
    public static bool Blocked { get; set; }

    public static Selectable? Current { get; set; }
}
