namespace Football;

/// <summary>The key postures of one action, for a right-footed man or one who goes to his right. Times are seconds.</summary>
internal sealed class Track(string name)
{
    private readonly List<Row> rows = [];

    public string Name { get; } = name;

    public Meeting Meets { get; set; }

    public float[] Times { get; set; } = [];

    /// <summary>When the ball is met, and from when on the movement repeats.</summary>
    public float Contact { get; set; }
    public float? Repeat { get; set; }

    /// <summary>The posture in which he stays until it is time to get up.</summary>
    public float? Hold { get; set; }

    /// <summary>The trunk is moved by this track alone, not on top of standing and running.</summary>
    public bool Whole { get; set; }

    /// <summary>From when to when a leg follows the track instead of walking.</summary>
    public (float From, float To) LeftLeg { get; set; }
    public (float From, float To) RightLeg { get; set; }

    /// <summary>How far the body may go out of its way to meet the ball, along the ground and in height.</summary>
    public float Reach { get; set; }
    public float Leap { get; set; }

    /// <summary>The speed of the ball for which a kick's end is written; 0 for what is no kick.</summary>
    public float Speed { get; set; }

    /// <summary>A man who goes faster than this needs his arms for running; 0 for what is done at any speed.</summary>
    public float Below { get; set; }

    public float End => Times[^1];

    public Track Copy(string name)
    {
        var copy = new Track(name)
        {
            Meets = Meets,
            Times = Times,
            Contact = Contact,
            Repeat = Repeat,
            Hold = Hold,
            Whole = Whole,
            LeftLeg = LeftLeg,
            RightLeg = RightLeg,
            Reach = Reach,
            Leap = Leap,
            Speed = Speed,
            Below = Below,
        };
        copy.rows.AddRange(rows);
        return copy;
    }

    public void Set(Row row)
    {
        rows.RemoveAll(r => r.Control == row.Control);
        rows.Add(row);
    }

    public float ShareAt(float speed) => Below > 0 ? Curve.Ease(Below, 0.6f * Below, speed) : 1;

    public void Apply(ref Posture posture, float time, bool mirrored, float share = 1)
    {
        var controls = posture.All;
        foreach (var row in rows)
        {
            var control = mirrored ? Posture.Mirror[row.Control] : row.Control;
            var value = row.At(Times, time);
            if (mirrored && Posture.Flips[row.Control]) value = -value;
            if (Whole || !Posture.Adds[row.Control]) controls[control] += (value - controls[control]) * share;
            else controls[control] += value * share;
        }
    }
}
