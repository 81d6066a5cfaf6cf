namespace Platform;

/// <summary>The parts of a sequence with their times.</summary>
internal sealed class TweenSteps
{
    private readonly record struct Part(Tween Tween, float Start)
    {
        public double End => Start + Tween.FullLength;
    }

    private readonly List<Part> parts = [];
    private float end;
    private double last = -1;

    public float Length => (float)parts.Aggregate((double)end, static (longest, p) => Math.Max(longest, p.End));

    public void Add(Tween tween)
    {
        var next = new Part(tween, Math.Max(0, end));
        parts.Add(next);
        end = (float)next.End;
    }

    public void Wait(float seconds) => end += seconds;

    /// <summary>
    /// Sets the state that belongs to a time, coming from the last one. Parts on the way are passed in their order,
    /// or against it, so that those after one another on the same thing leave it as they should.
    /// </summary>
    public void Seek(double time)
    {
        var from = last;
        last = time;
        if (time < from)
        {
            for (var i = parts.Count - 1; i >= 0; i--)
                if (parts[i].Start <= from && parts[i].End >= time) parts[i].Tween.Show(time - parts[i].Start);
            return;
        }
        foreach (var p in parts)
        {
            if (p.Start > time || p.End < from) continue;
            p.Tween.Show(time - p.Start);
            if (p.End <= time && p.End > from) p.Tween.TellDone();
        }
    }
}
