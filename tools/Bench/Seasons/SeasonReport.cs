using HV;
using Support.Competitions;

namespace Bench.Seasons;

/// <summary>A season after its pay day, before the change. What only a master league has is 0 in a club career.</summary>
internal sealed record SeasonReport
{
    private const int YoungUntil = 23;

    /// <summary>Season, level and rank count from 1.</summary>
    public int Season { get; init; }
    public int Level { get; init; }
    public int Rank { get; init; }

    public int Coins { get; init; }
    public int Ability { get; init; }
    public int Squad { get; init; }
    public int Signings { get; init; }
    public OfferReport Offers { get; init; } = new();

    /// <summary>This and the next three are of the computer's clubs.</summary>
    public double MeanAbility { get; init; }
    public double MeanAge { get; init; }
    public double Under23 { get; init; }
    public int LowestRating { get; init; }

    public int SaveBytes { get; init; }
    public double Seconds { get; init; }
    public int Faults { get; init; }

    public static SeasonReport Of(RegionalLeague career)
    {
        var others = (career.TransferManager?.allClubs ?? career.AllTeams).FindAll(club => club != career.UserTeam);
        var players = others.SelectMany(static club => club.Players).ToList();
        return new SeasonReport
        {
            Season = career.GetSeasonCount() + 1,
            Level = career.GetCurrentLeagueLevel() + 1,
            Rank = career.Calendar().league.UserRank() + 1,
            Coins = career.FinancialArchive?.Coin ?? 0,
            Ability = career.UserTeam!.Ability,
            Squad = career.UserTeam.Players.Count,
            Signings = career.LogEventArchive?.SignCounter ?? 0,
            MeanAbility = Math.Round(others.Average(static club => club.Ability), 1),
            MeanAge = Math.Round(players.Average(static player => player.age), 1),
            Under23 = Math.Round(players.Average(static player => player.age < YoungUntil ? 1 : 0), 3),
            LowestRating = players.Min(static player => player.Rating(UIRole.SUB)),
            SaveBytes = Schema.Records.Write(career.archive).Length,
        };
    }
}
