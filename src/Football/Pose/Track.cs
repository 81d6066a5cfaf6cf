namespace Football;

/// <summary>The key postures of one action, for a right-footed man or one who goes to his right. Times are seconds.</summary>
internal sealed class Track(string name)
{
    private readonly List<Row> rows = [];

    public string Name { get; } = name;

    public Meeting Meets { get; set; }

    /// <summary>When the ball is met, when the movement is over, and from when on it repeats.</summary>
    public float Contact { get; set; }
    public float End { get; set; }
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

    public void Add(Row row) => rows.Add(row);

    public void Apply(ref Posture posture, float time, bool mirrored)
    {
        var controls = posture.All;
        foreach (var row in rows)
        {
            var control = mirrored ? Posture.Mirror[row.Control] : row.Control;
            var value = mirrored && Posture.Flips[row.Control] ? -row.At(time) : row.At(time);
            if (Whole || !Posture.Adds[row.Control]) controls[control] = value;
            else controls[control] += value;
        }
    }
}
