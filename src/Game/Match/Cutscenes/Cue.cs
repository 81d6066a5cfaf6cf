namespace HV;

/// <summary>A sign that one man gives to the whole cast. All see it in the frame after, so that nobody is caught in the old shot.</summary>
internal sealed class Cue
{
    private int? frame;

    public bool IsDue => Clock.Frame > frame;

    public void Give() => frame ??= Clock.Frame;
}
