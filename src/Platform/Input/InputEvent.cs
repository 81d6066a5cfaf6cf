namespace Platform;

/// <summary>One thing that happened at a device. <paramref name="Code"/> is the key or the finger, <paramref name="Place"/> also the wheel's notches.</summary>
/// <param name="With">What was held as it happened, for keys.</param>
internal readonly record struct InputEvent(
    InputKind Kind, int Code = 0, Vector2 Place = default, string Text = "", bool IsSecond = false, Modifiers With = Modifiers.None);
