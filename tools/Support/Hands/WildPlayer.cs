/*
 * Makes one random move per Act: mostly game keys while a match is played, otherwise anything a
 * user could do to window, keys, gamepads or pointer. Both ways end in host.Run, so that the game
 * gets time to answer. Keys and the pointer may stay down from one act to the next, and LetGo
 * lifts them all.
 */
namespace Support;

/// <summary>
/// Does anything at any moment: presses what it sees, often twice, plays wildly, resizes and minimises the window, plugs gamepads in and out.
/// </summary>
public sealed class WildPlayer(TestHost host, Rng dice)
{
    private static readonly int[] PressedKeys =
    [
        Keys.Enter, Keys.Escape, Keys.Tab, Keys.Up, Keys.Down, Keys.Left, Keys.Right, 's', 'd', 'w', 'e',
        Keys.PadSouth, Keys.PadEast, Keys.PadNorth, Keys.PadStart,
    ];

    private bool pressed;

    public void Act()
    {
        // in play nearly every press would only open the pause
        if (MainView.InMatch && ViewManager.Instance.WindowCount == 0 && dice.Range(0, 10) > 0) Play();
        else Meddle();
    }

    private void Play()
    {
        // Places 3 to 10 are the arrows and the four letters, so Enter, Escape, Tab and the
        // gamepad stay out; reordering PressedKeys would change that.
        Input.State.Key(PressedKeys[dice.Range(3, 11)], dice.Range(0, 2) == 0);
        host.Run(dice.Range(1, 30), .1f);
    }

    private void Meddle()
    {
        // The steps between the limits are shares of a hundred: 40 for a widget, 20 for a key and
        // so on. A 74 lands on the gamepads, and 84 or more only lets time pass.
        switch (dice.Range(0, 100))
        {
            case < 40: PressWidget(); break;
            case < 60: Input.State.Key(PressedKeys[dice.Range(0, PressedKeys.Length)], dice.Range(0, 3) > 0); break;
            case < 70: PressAt(new Vector2(dice.Range(0, Loop.Host.Window.Width), dice.Range(0, Loop.Host.Window.Height))); break;
            case < 73: ((NullHost)Loop.Host).Resize(dice.Range(640, 2600), dice.Range(360, 1500)); break;
            case < 76: Input.State.Pads = Input.Pads.Count > 0 ? [] : ["Gamepad"]; break;
            case < 79: LetGo(); break;
            case < 82: Minimise(); break;
            case < 84: Input.State.Wheel(new Vector2(0, dice.Range(-3, 4))); break;
            default: host.Run(dice.Range(1, 40), .1f); break;
        }
        host.Run(dice.Range(0, 4), dice.Range(.004f, .12f));
    }

    /// <summary>As when another window takes the keyboard.</summary>
    public void LetGo()
    {
        foreach (var key in PressedKeys) Input.State.Key(key, false);
        if (pressed) Input.State.Press(0, pressed = false);
    }

    private void Minimise()
    {
        Loop.Pause(true);
        host.Run(dice.Range(0, 5), .1f);
        Loop.Pause(false);
    }

    private void PressWidget()
    {
        var seen = Scenes.Loaded.SelectMany(static scene => scene.Roots).Append(ViewManager.Instance.WinRoot)
            .SelectMany(static root => root.GetAll<Selectable>(inactive: false)).Where(static control => control.Usable).ToList();
        // what leads on is pressed more often, or he would hardly get anywhere
        if (dice.Range(0, 3) == 0 && seen.Exists(static control => control.primary)) seen.RemoveAll(static control => !control.primary);
        if (seen.Count == 0) return;
        var place = seen[dice.Range(0, seen.Count)].Owner.Rect;
        var middle = place.ToWorld(new Vector3(place.Rect.Center, 0));
        PressAt(new Vector2(middle.X, middle.Y));
        // The second press goes to the same point, whatever the first one has put there.
        if (dice.Range(0, 3) == 0) PressAt(new Vector2(middle.X, middle.Y));
    }

    private void PressAt(Vector2 point)
    {
        Input.State.Move(0, point);
        Input.State.Press(0, true);
        host.Run(dice.Range(0, 3));
        // One press in eight stays down, so the Move of the next one drags.
        pressed = dice.Range(0, 8) == 0;
        if (!pressed) Input.State.Press(0, false);
    }
}
