using System.Globalization;

namespace MatchBatch;

/// <summary>The command line: --matches N --minutes M --ability A,B --seed S [--json] [--drill pass|shot|run --difficulty D] [--film FILE --from STEP --every STEPS --before MESSAGE --lead PICTURES].</summary>
internal sealed class Options
{
    public int Matches { get; } = 400;
    public float Minutes { get; } = 5;
    public int AbilityA { get; } = 70;
    public int AbilityB { get; } = 70;
    public ulong Seed { get; } = 1;
    public bool Json { get; }
    public string? Film { get; }

    /// <summary>An exercise for a scripted user, and how well his opponents play, from 0 to 1.</summary>
    public string? Drill { get; }
    public float Difficulty { get; } = 0.5f;
    public int From { get; } = 1000;
    public int Every { get; } = 60;

    /// <summary>The film is about the next message of this number, which falls into its last picture unless told otherwise.</summary>
    public int Before { get; }
    public int Lead { get; } = 14;

    public Options(string[] words)
    {
        for (var i = 0; i < words.Length; i++)
        {
            if (words[i] == "--json")
            {
                Json = true;
                continue;
            }
            var value = i + 1 < words.Length ? words[i + 1] : throw new ArgumentException($"{words[i]} needs a value");
            switch (words[i++])
            {
                case "--matches": Matches = Math.Max(1, Whole(value)); break;
                case "--minutes": Minutes = float.Parse(value, CultureInfo.InvariantCulture); break;
                case "--ability":
                    var sides = value.Split(',');
                    AbilityA = Whole(sides[0]);
                    AbilityB = Whole(sides[^1]);
                    break;
                case "--seed": Seed = ulong.Parse(value, CultureInfo.InvariantCulture); break;
                case "--drill": Drill = value; break;
                case "--difficulty": Difficulty = float.Parse(value, CultureInfo.InvariantCulture); break;
                case "--film": Film = value; break;
                case "--from": From = Whole(value); break;
                case "--before": Before = Whole(value); break;
                case "--lead": Lead = Whole(value); break;
                case "--every": Every = Whole(value); break;
                default: throw new ArgumentException($"{words[i - 1]} is unknown");
            }
        }
    }

    private static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
