using System.Globalization;
using System.Numerics;
using Common;

namespace MatchBatch;

/// <summary>The command line.</summary>
internal sealed class Options
{
    public static readonly string Usage = $"""
        Usage: MatchBatch [--matches N] [--minutes M] [--ability A,B] [--line-up L] [--seed S] [--json] [--threads N] [--review]
          [--user STYLE --difficulty D] [--ladder STYLE,STYLE] [--tricks D] [--traits]
          [--drill defence|pass|lag|cross|shot|afar|run|touch|wing]
          [--kick freekick|corner|penalty --spot X,Y --curl C] [--film FILE --from STEP --every STEPS --before MESSAGE --lead PICTURES]
        STYLE is one of {string.Join(", ", Enum.GetNames<UserStyle>())}; D goes from 0 to 1.
        L is the first side's line-up, such as 3-5-2 or "LCB CB RCB LWB LCM CM RCM RWB LS RS", with a man fewer such as 4-4-1.
        In the drills defence and lag, --matches counts the tries.
        """;

    public int Matches { get; } = 400;
    public float Minutes { get; } = 5;
    public int AbilityA { get; } = 70;
    public int AbilityB { get; } = 70;
    public FormationEntry[]? LineUp { get; }
    public ulong Seed { get; } = 1;
    public bool Json { get; }

    /// <summary>Prints all that the engine is judged by.</summary>
    public bool Review { get; }

    /// <summary>Measures what outstanding men are worth to a side.</summary>
    public bool Traits { get; }

    /// <summary>Measures what blind tricks achieve at the difficulty.</summary>
    public bool Tricks { get; }

    public int Threads { get; }

    /// <summary>A scripted player has the first side, against a computer of this difficulty from 0 to 1.</summary>
    public UserStyle? User { get; }
    public float Difficulty { get; } = 0.5f;

    /// <summary>These scripted players meet the computer at every level.</summary>
    public UserStyle[] Ladder { get; } = [];

    /// <summary>A user takes this set piece, at a spot seen by his side.</summary>
    public GameMode Kick { get; }
    public Vector2 Spot { get; } = new(33, 4);
    public float Curl { get; }

    public string? Film { get; }

    /// <summary>An exercise for a scripted user.</summary>
    public string? Drill { get; }
    public int From { get; } = 1000;
    public int Every { get; } = 60;

    /// <summary>The film is about the next message of this number, which falls into its last picture unless told otherwise.</summary>
    public int Before { get; }
    public int Lead { get; } = 14;

    public Options(string[] words)
    {
        for (var i = 0; i < words.Length; i++)
        {
            switch (words[i])
            {
                case "--json": Json = true; continue;
                case "--review": Review = true; continue;
                case "--traits": Traits = true; continue;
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
                case "--line-up": LineUp = MatchBatch.LineUp.Read(value); break;
                case "--seed": Seed = ulong.Parse(value, CultureInfo.InvariantCulture); break;
                case "--threads": Threads = Whole(value); break;
                case "--user": User = Enum.Parse<UserStyle>(value, true); break;
                case "--ladder": Ladder = [.. value.Split(',').Select(static name => Enum.Parse<UserStyle>(name, true))]; break;
                case "--tricks":
                    Tricks = true;
                    Difficulty = float.Parse(value, CultureInfo.InvariantCulture);
                    break;
                case "--difficulty": Difficulty = float.Parse(value, CultureInfo.InvariantCulture); break;
                case "--kick": Kick = Enum.Parse<GameMode>(value, true); break;
                case "--spot":
                    var place = value.Split(',');
                    Spot = new(float.Parse(place[0], CultureInfo.InvariantCulture), float.Parse(place[^1], CultureInfo.InvariantCulture));
                    break;
                case "--curl": Curl = float.Parse(value, CultureInfo.InvariantCulture); break;
                case "--drill": Drill = value; break;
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
