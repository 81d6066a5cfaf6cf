/*
 * Parses an embedded text once into a table of tracks, before the first lookup, and hands them out
 * by action. An unindented line starts a track; the indented lines after it set a fact or add a
 * row of key values. A track's times must come before its rows, which are counted against them.
 * Bad text throws while the table is built, so later lookups fail as well.
 */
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
        var tracks = Read(reader.ReadToEnd());
        // GetNames sorts by value, so a name's place equals its number only while the actions
        // count up from 0 without gaps. An action without a track gets null.
        return [.. Enum.GetNames<BodyAction>().Select(tracks.GetValueOrDefault)];
    }

    private static Dictionary<string, Track> Read(string text)
    {
        var tracks = new Dictionary<string, Track>();
        Track track = new("");
        foreach (var line in text.Split('\n'))
        {
            var words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            if (!char.IsWhiteSpace(line[0])) tracks.Add(words[0], track = Begin(words, tracks));
            else if (!ReadFact(track, words)) track.Set(ReadRow(track, words));
        }
        return tracks;
    }

    /// <summary>A track may be like an earlier one but for the lines that follow.</summary>
    private static Track Begin(string[] words, Dictionary<string, Track> tracks) => words switch
    {
        [var name, "like", var other] => tracks[other].Copy(name),
        [var name, "whole"] => new Track(name) { Whole = true },
        _ => new Track(words[0]),
    };

    private static bool ReadFact(Track track, string[] words)
    {
        switch (words[0])
        {
            case "time": ReadTimes(track, words[1..]); break;
            case "meets": track.Meets = Enum.Parse<Meeting>(words[1], true); break;
            case "repeat": track.Repeat = Number(words[1]); break;
            case "reach": (track.Reach, track.Leap) = (Number(words[1]), Number(words[2])); break;
            case "speed": track.Speed = Number(words[1]); break;
            case "below": track.Below = Number(words[1]); break;
            case "left": track.LeftLeg = (Number(words[1]), Number(words[2])); break;
            case "right": track.RightLeg = (Number(words[1]), Number(words[2])); break;
            case "legs": track.LeftLeg = track.RightLeg = (Number(words[1]), Number(words[2])); break;
            default: return false;
        }
        return true;
    }

    /// <summary>A star marks the contact, a bar the posture that is held.</summary>
    private static void ReadTimes(Track track, string[] words)
    {
        // Rows copied through "like" keep their key numbers, so a new time line shifts their
        // moments and must still reach their highest key.
        track.Times = Array.ConvertAll(words, w => Number(w.TrimEnd('*', '|')));
        for (var i = 0; i < words.Length; i++)
        {
            if (words[i].Contains('*')) track.Contact = track.Times[i];
            if (words[i].Contains('|')) track.Hold = track.Times[i];
        }
    }

    /// <summary>A dot leaves a key to its neighbours.</summary>
    private static Row ReadRow(Track track, string[] words)
    {
        if (words.Length != track.Times.Length + 1) throw new FormatException($"{track.Name}: {words[0]} needs {track.Times.Length} keys");
        // With times 0, 0.2 and 0.5, "LeftKnee 10 . 30" gives keys 0 and 2 with values 10 and 30.
        // One number at least is needed, since Row.At reads the first key.
        var keys = Enumerable.Range(0, track.Times.Length).Where(i => words[i + 1] != ".").ToArray();
        return new Row(Posture.Find(words[0]), keys, [.. keys.Select(i => Number(words[i + 1]))]);
    }

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
