namespace Football;

/// <summary>The action a man is in and how far it has come.</summary>
internal sealed class Act
{
    private const float SlowestWindUp = 0.8f, FastestWindUp = 1.7f, FastestKick = 2.4f, FastestEnd = 1.6f, Together = 0.12f, PutOff = 0.2f, Leap = 0.4f;

    /// <summary>The seconds in which he makes up for being late or early, and the part of a change of rate that one step brings.</summary>
    private const float Mending = 0.04f, Nimble = 0.35f;

    private BodyAction action;
    private int step, contact;
    private Track? track;

    /// <summary>Seconds of the track in a second.</summary>
    private float rate;

    public Track? Track => track;

    /// <summary>The time in the track, and the seconds until foot, head or hands are where they meet the ball (negative afterwards).</summary>
    public float Time { get; private set; }
    public float ToContact { get; private set; }

    /// <summary>The ball has been met, even if a surprised man's body is still on its way.</summary>
    public bool Met { get; private set; }

    /// <summary>The ball was there before he could move, so his foot does not go for it any more.</summary>
    public bool Surprised { get; private set; }

    /// <summary>It goes on from the contact of the action before: what was to be a trap became a pass.</summary>
    public bool Continues { get; private set; }

    /// <summary>The movement is done with the left foot or to the left.</summary>
    public bool Mirrored { get; set; }

    /// <summary>A man put elsewhere stands there; he need not get up first.</summary>
    public void Forget() => (action, step, track) = (BodyAction.None, 0, null);

    /// <summary>Says whether another movement begins with this step.</summary>
    public bool Advance(in BodyState state)
    {
        var before = track;
        var starts = state.Action != action || state.ActionStep < step || action == BodyAction.None;
        (action, step) = (state.Action, state.ActionStep);
        if (starts && action == BodyAction.None && IsDown) return Rise();
        if (starts) track = Tracks.Of(action);
        if (track is null) return before is not null;

        if (starts) Begin(state, before);
        var toContact = (state.ContactStep - state.ActionStep) * Settling.Step;
        if (toContact <= 0 && track.Repeat is not null) Time = FollowThrough(state, toContact);
        else Pace(toContact > 0 ? WindUp(state, toContact) : CatchUp(state, toContact), starts && !Continues);
        contact = state.ContactStep;
        ToContact = Math.Max(toContact, (track.Contact - Time) / (Time < track.Contact ? Fastest : 1));
        if (!Met && (starts || toContact <= 0 || Surprised)) Surprised = track.Contact - Time - Math.Max(toContact, 0) * Fastest > Together / 2;
        Met = toContact <= 0;
        if (Time >= track.End && track.Hold is null && track.Repeat is null) track = null;
        return track is null || (starts && !(Continues && track == before));
    }

    /// <summary>Whether the track moves this leg. A runner needs it back soon after it has played the ball.</summary>
    public bool Frees(bool left, float speed)
    {
        if (track is null) return false;
        var (from, to) = left == Mirrored ? track.RightLeg : track.LeftLeg;
        if (track is { Meets: Meeting.Foot, Whole: false } && to > track.Contact)
            to -= (to - track.Contact) * (track.Speed > 0 ? 0.3f : 0.7f) * Curve.Ease(1.5f, 4, speed);
        return Time >= from && Time < to;
    }

    private void Begin(in BodyState state, Track? before)
    {
        // Who is on his way up to a ball doesn't start his leap again.
        var within = track!.Meets == Meeting.Head && !Met ? Leap : Together;
        Continues = before is not null && before.Meets != Meeting.Nothing && before.Meets == track.Meets && Math.Abs(ToContact) < within
            && state.ContactStep - state.ActionStep < within / Settling.Step;
        if (Continues) Time = Math.Max(track.Contact - Math.Max(ToContact, 0), 0);
        else (Time, Mirrored) = (0, state.Left);
        (Met, Surprised, contact) = (false, false, state.ContactStep);
    }

    /// <summary>A leg is quicker than a whole body.</summary>
    private float Fastest => track is { Meets: Meeting.Foot, Whole: false } ? FastestKick : FastestWindUp;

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

    /// <summary>The contact is foreseen anew in every step and jumps about; a limb changes its speed only by degrees.</summary>
    private void Pace(float wanted, bool atOnce)
    {
        rate += (Math.Min(wanted, Fastest) - rate) * (atOnce ? 1 : Nimble);
        Time = Math.Max(0, Time + rate * Settling.Step);
    }

    /// <summary>The rate at which the contact key falls on the contact step. With much time left he waits before he begins.</summary>
    private float WindUp(in BodyState state, float toContact)
    {
        var whole = Math.Max(state.ContactStep, 1) * Settling.Step;
        var speed = Math.Max(SlowestWindUp, track!.Contact / whole);
        var usual = state.ContactStep > contact ? 0 : speed;
        var late = track.Contact - toContact * speed - (Time + usual * Settling.Step);

        // A kick that is put off is taken back, or he would hop after the ball on one leg.
        var least = track.Speed > 0 && toContact > PutOff && Time > 0 ? -FastestEnd : 0;
        return Math.Max(least, usual + late / Math.Min(toContact + Settling.Step, Mending));
    }

    private float CatchUp(in BodyState state, float toContact)
    {
        var wanted = FollowThrough(state, toContact);
        var speed = (FollowThrough(state, toContact - Settling.Step) - wanted) / Settling.Step;
        return Math.Max(0, speed + (wanted - speed * Settling.Step - Time) / Mending);
    }

    private float FollowThrough(in BodyState state, float toContact)
    {
        var time = track!.Contact - toContact;
        if (track.Repeat is { } start) return time < track.End ? time : start + (time - start) % (track.End - start);
        if (track.Hold is not { } hold) return time;

        // He gets up in time for the action's end.
        if (state.ActionLength == 0) return Math.Min(time, hold);
        var rest = track.End - track.Contact;
        var speed = Math.Clamp(rest / (Math.Max(state.ActionLength - state.ContactStep, 1) * Settling.Step), 1, FastestEnd);
        var toEnd = (state.ActionLength - state.ActionStep) * Settling.Step;
        return Math.Max(Math.Min(track.Contact - toContact * speed, hold), track.End - toEnd * speed);
    }
}
