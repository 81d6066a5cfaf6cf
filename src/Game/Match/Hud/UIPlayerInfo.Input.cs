/*
 * Turns the user's input of a step into the charge of a kick and the look of the ring round the
 * controlled man. HandleInput goes through the events, hands button events to OnButton and
 * collects the stick, then calls UpdateArrow once with the result. OnButton keeps sprint and press
 * from step to step, and sets btnPressFrame and maxPressTime, from which UpdateCharge draws the
 * bar.
 */
using EngineMessages;

namespace HV;

public sealed partial class UIPlayerInfo
{
    /// <summary>From the middle of the ring to the arrow.</summary>
    private const float ArrowDistance = 6.8f;

    private bool sprint, press;

    /// <summary>Sees each step after the camera has turned the stick into directions of the pitch.</summary>
    public void HandleInput(InputData input)
    {
        // It starts at zero in each step, so a step without axis events hides both arrows.
        var stick = Vector2.Zero;
        // counting takes no memory, the list's enumerator does
        for (var i = 0; i < input.Events.Count; i++)
        {
            var e = input.Events[i];
            switch (e.Type)
            {
                case InputEventType.Joyaxismotion when e.Jaxis == JoystickAxis.Horizontal: stick.X = e.Jaxisvalue; break;
                case InputEventType.Joyaxismotion: stick.Y = e.Jaxisvalue; break;
                case InputEventType.KeyDown: OnButton(e.Func, true); break;
                case InputEventType.KeyUp: OnButton(e.Func, false); break;
            }
        }
        UpdateArrow(stick == Vector2.Zero ? stick : Vector2.Normalize(stick));
    }

    private void OnButton(InputFunction function, bool down)
    {
        switch (function)
        {
            case InputFunction.Longpass or InputFunction.Highpass or InputFunction.Shortpass or InputFunction.Shot:
                // At .01 s a frame and a maxPressTime of 1, a charge begun at frame 200 fills half
                // the bar at frame 250. Letting go of any of the four buttons stores 0, which ends
                // the charge.
                btnPressFrame = down ? lastUpdateFrameCount : 0;
                if (down) maxPressTime = function == InputFunction.Shot ? ShootChargeMaxTime : PassChargeMaxTime;
                break;
            case InputFunction.Sprint: sprint = down; break;
            case InputFunction.Pressure: press = down; break;
        }
    }

    private void UpdateArrow(Vector2 stick)
    {
        var hurries = sprint || press;
        var pointed = stick != Vector2.Zero && !AimsSetPiece;
        arrow.SetActive(pointed && !hurries);
        LongArrow.SetActive(pointed && hurries);
        if (pointed)
        {
            var sign = (hurries ? LongArrow : arrow).Transform;
            // The stick's y runs against the pitch's z: a stick of (0, -1) gives (0, 0, 1).
            var way = new Vector3(stick.X, 0, -stick.Y);
            sign.LocalPosition = way * ArrowDistance;
            // it points backwards when it isn't turned
            sign.Forward = -way;
        }
        NormalSelected.SetActive(!hurries);
        MoveSelected.SetActive(sprint);
        PressSelected.SetActive(press);
    }
}
