namespace Platform;

/// <summary>A clip that an animator plays, and how far it is.</summary>
internal sealed class Playback(ClipBinding binding, float start)
{
    private float time = start;
    private bool begun, mirror;

    public AnimationClip Clip => binding.Clip;
    public bool MovesBody => binding.MovesBody;
    public StateInfo Info => new(Clip.Name, Clip.Length > 0 ? time / Clip.Length : time, Clip.Length, Clip.Loop);

    /// <summary>Goes on, but shows the very start first. Gives what the body went meanwhile.</summary>
    /// <param name="mirrored">Counts for the whole clip as it is when that begins.</param>
    public RootStep Advance(float seconds, bool mirrored, List<ClipEvent> passed)
    {
        if (!begun)
        {
            (begun, mirror) = (true, mirrored);
            Pass(-1, passed);
            return RootStep.None;
        }
        var before = time;
        time += seconds;
        Pass(before, passed);
        var (from, to) = (PlaceAt(before), PlaceAt(time));
        var step = to >= from ? Between(from, to) : Between(from, Clip.Length).Then(Between(0, to));
        return mirror ? step.Mirrored : step;
    }

    public void Read(Pose into) => binding.Read(PlaceAt(time), into, mirror);
    public void SetValues() => binding.SetValues(PlaceAt(time));

    /// <summary>Seconds within the round.</summary>
    private float PlaceAt(float seconds) => Clip.Loop && Clip.Length > 0 ? seconds % Clip.Length : MathF.Min(seconds, Clip.Length);

    private RootStep Between(float from, float to)
    {
        var (a, b) = (binding.Way(from), binding.Way(to));
        var back = Quaternion.Conjugate(a.Turn);
        return new(Vector3.Transform(b.Way - a.Way, back), back * b.Turn);
    }

    private void Pass(float after, List<ClipEvent> passed)
    {
        foreach (var e in Clip.Events)
        {
            var round = Clip.Loop && Clip.Length > 0 ? MathF.Floor((time - e.Time) / Clip.Length) * Clip.Length : 0;
            if (e.Time + round > after && e.Time + round <= time) passed.Add(e);
        }
    }
}
