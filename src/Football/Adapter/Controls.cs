namespace Football;

/// <summary>Hands the input of one request to the user's side of the match.</summary>
internal static class Controls
{
    public static void Apply(User user, InputData input)
    {
        float horizontal = 0, vertical = 0;
        var moved = false;
        foreach (var wish in input.Events)
        {
            switch (wish.Type)
            {
                case InputEventType.KeyDown: user.KeyDown(wish.Func); break;
                case InputEventType.KeyUp when wish.Func == InputFunction.Shortpass && Follows(input, InputFunction.Highpass): user.Cancel(wish.Func); break;
                case InputEventType.KeyUp: user.KeyUp(wish.Func); break;
                case InputEventType.Joyaxismotion when float.IsFinite(wish.Jaxisvalue):
                    if (wish.Jaxis == JoystickAxis.Horizontal) horizontal = wish.Jaxisvalue;
                    else vertical = wish.Jaxisvalue;
                    moved = true;
                    break;
            }
        }
        if (moved) user.Axis(Calc.Clamp(horizontal, -1, 1), Calc.Clamp(vertical, -1, 1));
    }

    private static bool Follows(InputData input, InputFunction key)
    {
        foreach (var wish in input.Events)
            if (wish.Type == InputEventType.KeyDown && wish.Func == key) return true;
        return false;
    }
}
