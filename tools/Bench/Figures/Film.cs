using EngineMessages;
using Football;
using Google.FlatBuffers;
using MatchBatch;

namespace Bench.Figures;

using Match = Football.Match;

/// <summary>One man during one situation: his place in each frame's lists, with the frames.</summary>
internal sealed record Film(string Name, List<(int Man, FrameDetail Frame)> Pictures)
{
    private const int LongestMatch = 100000;

    /// <summary>Plays a match twice: to find out when it happens, and to film it.</summary>
    /// <param name="skip">How many times it may happen before.</param>
    public static Film? Take(Situation situation, ulong seed, int skip, int pictures)
    {
        var (man, at) = Find(situation, New(seed), skip);
        if (man < 0) return null;
        var match = New(seed);
        var maker = new FrameMaker();
        var film = new Film($"{situation.Name} {seed}/{skip}", []);
        float every = (situation.Before + situation.After) / (float)(pictures - 1), next = at - situation.Before;
        while (film.Pictures.Count < pictures)
        {
            Advance(match);
            if (match.Now == at && situation.Ordered != BodyAction.None) match.Men[man].Act(situation.Ordered, 20, situation.After, match.Ball.Position);
            var frame = maker.Make(match);
            if (match.Now < next) continue;
            film.Pictures.Add((Place(match, man), FrameDetail.GetRootAsFrameDetail(new ByteBuffer(frame.ToArray()))));
            next += every;
        }
        return film;
    }

    public static Match New(ulong seed) => new(new MatchSetup(SampleMatch.Config(6, 78, 78), seed));

    public static void Advance(Match match)
    {
        match.Step();
        match.Events.Clear();
    }

    private static (int Man, int At) Find(Situation situation, Match match, int skip)
    {
        var past = new Past();
        var quiet = 600;
        while (!match.Periods.Over && match.Now < LongestMatch)
        {
            Advance(match);
            past.Note(match);
            if (match.Now < quiet || situation.Who(match, past) is not (>= 0 and var man)) continue;
            if (skip-- == 0) return (man, match.Now);
            quiet = match.Now + 300;
        }
        return (-1, 0);
    }

    /// <summary>Frames hold only those on the pitch, and then the officials.</summary>
    private static int Place(Match match, int man) => man >= 22 ? man : match.Men.Take(man).Count(m => !m.Off);
}
