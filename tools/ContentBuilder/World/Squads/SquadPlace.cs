using HV;

namespace ContentBuilder.World.Squads;

/// <summary>A player in a team, with his shirt number and his place in the first line-up.</summary>
public sealed record SquadPlace(Footballer Player, int Number, UIRole Role);
