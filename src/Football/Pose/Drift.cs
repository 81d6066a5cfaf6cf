using System.Numerics;

namespace Football;

/// <summary>Lets a point pass from one source of movement to the next without a jump, as <see cref="Inertia"/> does for turns.</summary>
internal struct Drift
{
    private Settling remains;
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
            remains.Speed = (shown - before) / Settling.Step;
            remains.Offset = shown + remains.Speed * Settling.Step - wanted;
        }
        else
        {
            if (stepsSinceSwitch == 1) remains.Speed -= (wanted - source) / Settling.Step;
            remains.Advance();
        }
        stepsSinceSwitch = Math.Min(stepsSinceSwitch + 1, 2);
        source = wanted;
        return wanted + remains.Offset;
    }

    /// <summary>What was shown in the end, whoever decided it.</summary>
    public void Note(Vector3 place)
    {
        before = shown;
        shown = place;
    }
}
