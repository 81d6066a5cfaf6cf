namespace Football;

/// <summary>The action a man is in and how far it has come.</summary>
internal sealed class Act
{
    private const float SlowestWindUp = 0.8f, FastestEnd = 1.6f;

    private BodyAction action;
    private int step;
    private Track? track;

    public Track? Track => track;

    /// <summary>The time in the track, and the seconds until the ball is met (negative afterwards).</summary>
    public float Time { get; private set; }
    public float ToContact { get; private set; }

    /// <summary>The movement is done with the left foot or to the left.</summary>
    public bool Mirrored { get; set; }

    /// <summary>Says whether another movement begins with this step.</summary>
    public bool Advance(in BodyState state)
    {
        var before = track;
        var starts = state.Action != action || state.ActionStep < step || action == BodyAction.None;
        (action, step) = (state.Action, state.ActionStep);
        if (starts && action == BodyAction.None && IsDown) return Rise();
        if (starts) track = Tracks.Of(action);
        if (track is null) return before is not null;

        if (starts) Mirrored = state.Left;
        ToContact = (state.ContactStep - state.ActionStep) * Settling.Step;
        Time = ToContact > 0 ? WindUp(state) : FollowThrough(state);
        if (Time >= track.End && track.Hold is null && track.Repeat is null) track = null;
        return starts || track is null;
    }

    public bool Frees(bool left)
    {
        if (track is null) return false;
        var (from, to) = left == Mirrored ? track.RightLeg : track.LeftLeg;
        return Time >= from && Time < to;
    }

    private bool IsDown => track is { Whole: true } && Time < track.End;

    /// <summary>Whoever is still down when his action ends gets up first.</summary>
    private bool Rise()
    {
        Time = Math.Max(Time, track!.Hold ?? 0) + FastestEnd * Settling.Step;
        ToContact = track.Contact - Time;
        if (Time < track.End) return false;
        track = null;
        return true;
    }

    /// <summary>The contact key falls on the contact step. With much time left he waits before he begins.</summary>
    private float WindUp(in BodyState state)
    {
        var whole = Math.Max(state.ContactStep, 1) * Settling.Step;
        var speed = Math.Max(SlowestWindUp, track!.Contact / whole);
        return Math.Max(0, track.Contact - ToContact * speed);
    }

    private float FollowThrough(in BodyState state)
    {
        var time = track!.Contact - ToContact;
        var rest = track.End - track.Contact;
        if (track.Repeat is { } start) return time < track.End ? time : start + (time - start) % (track.End - start);
        if (track.Hold is not { } hold) return time;

        // He gets up in time for the action's end.
        if (state.ActionLength == 0) return Math.Min(time, hold);
        var speed = Math.Clamp(rest / (Math.Max(state.ActionLength - state.ContactStep, 1) * Settling.Step), 1, FastestEnd);
        var toEnd = (state.ActionLength - state.ActionStep) * Settling.Step;
        return Math.Max(Math.Min(track.Contact - ToContact * speed, hold), track.End - toEnd * speed);
    }
}
