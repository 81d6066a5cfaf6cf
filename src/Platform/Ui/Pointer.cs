namespace Platform;

/// <summary>A finger or the mouse. Positions are pixels from the bottom left.</summary>
public sealed class Pointer
{
    /// <summary>0 for the mouse and the first finger.</summary>
    public int Id { get; internal init; }

    public Vector2 Position { get; internal set; }

    /// <summary>Where it was pressed.</summary>
    public Vector2 Start { get; internal set; }

    /// <summary>Moved since the last event.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Notches of the wheel, up and right are positive.</summary>
    public Vector2 Scroll { get; internal set; }

    public bool Dragging { get; internal set; }

    /// <summary>Clear this in <see cref="IInitDrag"/> to drag from the first pixel on.</summary>
    public bool UseThreshold { get; set; } = true;

    /// <summary>The topmost object under the pointer.</summary>
    public SceneObject? Over { get; internal set; }

    /// <summary>The object that took the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The object that gets the click, if there is one.</summary>
    internal SceneObject? Clicked { get; set; }

    internal SceneObject? Dragged { get; set; }

    /// <summary>Passes the event on to another object: to all its components that handle <typeparamref name="T"/>.</summary>
    public void Forward<T>(SceneObject? to) where T : class, IPointerHandler<T>
    {
        if (!to.Alive()) return;
        for (var i = 0; i < to.Components.Count; i++)
        {
            if (to.Components[i] is not T handler || !to.Components[i].IsOn) continue;
            try
            {
                T.Call(handler, this);
            }
            catch (Exception e)
            {
                Faults.Report(to.Components[i], typeof(T).Name, e);
            }
        }
    }
}
