using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound.Mastering;

/// <summary>Brings a finished sound to its loudness: all are played at full volume, so the files carry the balance.</summary>
internal static class Master
{
    private const double Ceiling = -1;

    /// <param name="byMoment">counts the loudest 400 ms in place of the whole</param>
    public static void Level(float[][] channels, double loudness, bool byMoment)
    {
        // the limiter takes a little away each time
        for (var pass = 0; pass < 3; pass++)
        {
            var (whole, moment) = LoudnessMeter.Measure(channels);
            foreach (var x in channels) x.Gain(Signal.Decibels(loudness - (byMoment ? moment : whole)));
            Limiter.Limit(channels, Signal.Decibels(Ceiling));
        }
    }
}
