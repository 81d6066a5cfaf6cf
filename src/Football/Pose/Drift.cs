using System.Numerics;

namespace Football;

/// <summary>Lets a point pass from one source of movement to the next without a jump, as <see cref="Inertia"/> does for turns.</summary>
internal struct Drift
{
    private Settling left;
    private Vector3 shown, before, source;
    private int stepsSinceSwitch;

    public void Switch() => stepsSinceSwitch = 0;

    public void Reset(Vector3 at)
    {
        this = default;
        shown = before = source = at;
        stepsSinceSwitch = 2;
    }

    public Vector3 Follow(Vector3 wanted)
    {
        if (stepsSinceSwitch == 0)
        {
            left.Speed = (shown - before) / Settling.Step;
            left.Offset = shown + left.Speed * Settling.Step - wanted;
        }
        else
        {
            if (stepsSinceSwitch == 1) left.Speed -= (wanted - source) / Settling.Step;
            left.Advance();
        }
        stepsSinceSwitch = Math.Min(stepsSinceSwitch + 1, 2);
        source = wanted;
        return wanted + left.Offset;
    }

    /// <summary>What was shown in the end, whoever decided it.</summary>
    public void Note(Vector3 place)
    {
        before = shown;
        shown = place;
    }
}
