namespace HV;

/// <summary>Keeps the match's controls on the screen at a developer's hand. It does nothing itself.</summary>
public sealed class CheatTool : Component
{
    public Joystick? joystick;
    public RectTransform? handle, background;
    public SceneObject? sprint, shoot, throughBall, pass;
}
