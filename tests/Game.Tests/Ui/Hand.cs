namespace Game.Tests.Ui;

/// <summary>A user with only a mouse, a keyboard or a gamepad.</summary>
public sealed class Hand(TestHost host, Hand.Device device)
{
    private const int MostSteps = 30;

    public enum Device { Mouse, Keyboard, Gamepad }

    /// <summary>Presses a widget; without a mouse after going there.</summary>
    public void Use(string widget)
    {
        if (device == Device.Mouse) host.Click(widget);
        else
        {
            GoTo(host.Widget(widget));
            host.Key(device == Device.Keyboard ? 13 : 330);
        }
        host.Run(25);
    }

    public void Back(string button)
    {
        if (device == Device.Mouse) host.Click(button);
        else host.Key(device == Device.Keyboard ? 27 : 331);
        host.Run(25);
    }

    /// <summary>The team beside the chosen one in the list of a window.</summary>
    public string Unchosen(string window)
    {
        var rows = host.Widget($"{window}/teamList").Children.Where(static r => r.ActiveSelf).ToLookup(static r => r.Get<Toggle>()!.isOn);
        var chosen = Middle(rows[true].Single());
        var row = rows[false].MinBy(r => Vector2.Distance(Middle(r), chosen))!;
        row.Name = $"unchosen{row.SiblingIndex}";
        return $"{window}/{row.Name}";
    }

    private void GoTo(SceneObject target)
    {
        for (var step = 0; Focus.Current?.Owner != target || !Focus.Visible; step++)
        {
            Assert.True(step < MostSteps, $"{Focus.Current?.Owner.Path} does not lead to {target.Path}.");
            var before = Focus.Current;
            var way = before == null ? -Vector2.UnitY : Middle(target) - Middle(before.Owner);
            var sideways = MathF.Abs(way.X) > MathF.Abs(way.Y);
            Move(sideways ? new(MathF.Sign(way.X), 0) : new(0, MathF.Sign(way.Y)));
            if (Focus.Current == before) Move(sideways ? new(0, MathF.Sign(way.Y)) : new(MathF.Sign(way.X), 0));
        }
    }

    private void Move(Vector2 way)
    {
        if (way == Vector2.Zero) return;
        if (device == Device.Keyboard) host.Key(way switch { { X: > 0 } => 275, { X: < 0 } => 276, { Y: > 0 } => 273, _ => 274 });
        else
        {
            var axis = way.X != 0 ? "Horizontal" : "Vertical";
            host.Axis(axis, way.X + way.Y);
            host.Axis(axis, 0);
        }
    }

    private static Vector2 Middle(SceneObject o)
    {
        var middle = o.Rect.ToWorld(new Vector3(o.Rect.Rect.Center, 0));
        return new Vector2(middle.X, middle.Y);
    }
}
