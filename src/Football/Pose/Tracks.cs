using System.Globalization;

namespace Football;

/// <summary>Reads the tracks of all actions from the text in which they are written.</summary>
internal static class Tracks
{
    private static readonly Track?[] All = Load();

    public static Track? Of(BodyAction action) => All[(int)action];

    private static Track?[] Load()
    {
        using var stream = typeof(Tracks).Assembly.GetManifestResourceStream("Tracks.txt")!;
        using var reader = new StreamReader(stream);
        var tracks = new Track?[Enum.GetValues<BodyAction>().Length];
        foreach (var track in Read(reader.ReadToEnd())) tracks[(int)Enum.Parse<BodyAction>(track.Name)] = track;
        return tracks;
    }

    public static IEnumerable<Track> Read(string text)
    {
        Track? track = null;
        float[] times = [];
        foreach (var line in text.Split('\n'))
        {
            var words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            if (!char.IsWhiteSpace(line[0]))
            {
                if (track is not null) yield return track;
                track = new Track(words[0]) { Whole = words.Contains("whole") };
            }
            else if (words[0] == "time") times = ReadTimes(track!, words[1..]);
            else if (!ReadFact(track!, words)) track!.Add(ReadRow(words, times));
        }
        if (track is not null) yield return track;
    }

    /// <summary>A star marks the contact, a bar the posture that is held.</summary>
    private static float[] ReadTimes(Track track, string[] words)
    {
        var times = Array.ConvertAll(words, w => Number(w.TrimEnd('*', '|')));
        for (var i = 0; i < words.Length; i++)
        {
            if (words[i].EndsWith('*')) track.Contact = times[i];
            if (words[i].EndsWith('|')) track.Hold = times[i];
        }
        track.End = times[^1];
        return times;
    }

    private static bool ReadFact(Track track, string[] words)
    {
        switch (words[0])
        {
            case "meets": track.Meets = Enum.Parse<Meeting>(words[1], true); break;
            case "repeat": track.Repeat = Number(words[1]); break;
            case "reach": (track.Reach, track.Leap) = (Number(words[1]), Number(words[2])); break;
            case "left": track.LeftLeg = (Number(words[1]), Number(words[2])); break;
            case "right": track.RightLeg = (Number(words[1]), Number(words[2])); break;
            case "legs": track.LeftLeg = track.RightLeg = (Number(words[1]), Number(words[2])); break;
            default: return false;
        }
        return true;
    }

    /// <summary>A dot leaves a key to its neighbours.</summary>
    private static Row ReadRow(string[] words, float[] times)
    {
        if (words.Length != times.Length + 1) throw new FormatException($"{words[0]} needs {times.Length} keys");
        var keys = Enumerable.Range(0, times.Length).Where(i => words[i + 1] != ".").ToArray();
        return new Row(Posture.Find(words[0]), [.. keys.Select(i => times[i])], [.. keys.Select(i => Number(words[i + 1]))]);
    }

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
