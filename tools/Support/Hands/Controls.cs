namespace Support;

/// <summary>The keys, buttons and stick that a script plays with. These tell the game directly.</summary>
public class Controls
{
    public virtual void Key(int key, bool down) => Platform.Input.State.Key(key, down);

    /// <summary>Right and up are positive.</summary>
    public virtual void Stick(Vector2 way)
    {
        Platform.Input.State.PadAxis(0, way.X);
        Platform.Input.State.PadAxis(1, way.Y);
    }
}
