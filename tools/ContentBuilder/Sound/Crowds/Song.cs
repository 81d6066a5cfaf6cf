using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Crowds;

/// <summary>A tune that a block of supporters sings; nobody is quite together or in tune.</summary>
/// <param name="Root">Hz of step 0</param>
/// <param name="Notes">in beats, and in semitones above the root</param>
internal sealed record Song(string Vowels, double Root, double Beat, (double At, double Length, int Step)[] Notes)
{
    public void Sing(Crowd crowd, int seed, double gain, params ReadOnlySpan<(double At, int People)> verses)
    {
        var seconds = Notes.Max(static n => n.At + n.Length) * Beat + .3;
        var singers = Crowd.People(seed, 48, random => Sing(random, seconds));
        foreach (var (at, people) in verses) crowd.Together(singers, people, at, .035, .006, gain);
    }

    private float[] Sing(Random random, double seconds)
    {
        var throat = Throat.Anyone(random);
        var tune = (throat.Pitch > 1.2 ? 2 : 1) * Signal.Semitones(.25 * random.Gauss());
        var late = random.Between(0, .05);
        return throat.Shout(random, Vowels, seconds, Pitch, Level);

        // each note is reached from below
        double Pitch(double t) => Root * tune * Signal.Semitones(Note(t).Step - .9 * Math.Exp(-Math.Max(0, t - Start(Note(t))) / .04));
        double Level(double t) => Signal.Ease((t - Start(Note(t))) / .05) * Signal.Ease((Start(Note(t)) + Note(t).Length * Beat - t) / .1);
        double Start((double At, double, int) note) => note.At * Beat + late;
        (double At, double Length, int Step) Note(double t) => Notes.Last(n => n.At == 0 || Start(n) <= t);
    }
}
