using Schema.Rules;
using Srv;

namespace HV;

public partial class Player
{
    /// <summary>Experience that makes one point of an ability.</summary>
    public const int ExperiencePerPoint = 10_000;

    /// <summary>By main position, whether each ability has a weight in the rating there.</summary>
    private static readonly bool[][] counting = [.. Enum.GetValues<UIPosition>().Select(Counting)];

    /// <summary>Counts up, so that every draw has a seed of its own.</summary>
    private static int tmpSeed;

    /// <summary>Spreads a change of rating over the abilities: those that count at his position take it whole, the others a little.</summary>
    public PlayerExp ConvertRatingValue2Exp(float ratingValue)
    {
        if (MainPosition is not { } main || main > UIPosition.CF) return new PlayerExp();
        var whole = (int)(ratingValue * ExperiencePerPoint);
        var exp = new PlayerAttributes();
        var each = exp.Each();
        for (var i = 0; i < each.Length; i++)
            each[i] = (counting[(int)main][i], main) switch
            {
                (true, UIPosition.GK) => RandomValue(whole, .8f, 1.2f),
                (true, _) => whole,
                _ => RandomValue(whole, .02f, .1f),
            };
        return exp.ToExperience();
    }

    /// <summary>Leaves the shared random sequence as it is.</summary>
    public static int RandomValue(int baseValue, float minRate, float maxRate)
    {
        tmpSeed = tmpSeed == 0 ? new Rng(Rng.Shared.State).Range(1, 99_999) : tmpSeed + 1;
        return (int)(new Rng(tmpSeed).Range(minRate, maxRate) * baseValue);
    }

    private static bool[] Counting(UIPosition main)
    {
        var counts = new bool[StoredAttributes.Count];
        for (var i = 0; i < counts.Length; i++)
        {
            var only = new PlayerAttributes();
            only.Each()[i] = 1000;
            counts[i] = PlayerRating.At(main, only, main) > 0;
        }
        return counts;
    }
}
