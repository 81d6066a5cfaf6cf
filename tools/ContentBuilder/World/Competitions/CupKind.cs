namespace ContentBuilder.World.Competitions;

/// <summary>The kinds of cup that the game tells apart, by the names in its tables.</summary>
public enum CupKind { National, LeagueCup, Champion, LeagueSuperCup, IntercontinentalSuperCup, ClubWorldCup }
