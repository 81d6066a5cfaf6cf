namespace HV;

public sealed partial record CupRules
{
    /// <summary>One match or two legs.</summary>
    public enum KnockoutFormat { BO1, BO2 }

    /// <summary><see cref="Relationship"/> and those between same places count only the matches among the level teams.</summary>
    public enum RankSortCondition { Point, Relationship, GoalBetweenSamePlaces, GD_BetweenSamePlaces, Goal, GD, AG }

    /// <summary>Whether teams of one continent are kept apart in the first draw.</summary>
    public enum KnockoutCircumventionRules { FirstRoundCircumvention, NonCircumvention }

    public enum KnockoutDrawRules { FirstRound, UntilTheSemifinal, WorldCup, AmericanCup, AsianChampionsCup, Fixed }

    public enum DetailType { National, LeagueCup, Champion, LeagueSuperCup, IntercontinentalSuperCup, ClubWorldCup }

    public enum ProgressedRules { TOP_TWO, TOP_TWO_AND_BEST_OF_THIRD }
}
