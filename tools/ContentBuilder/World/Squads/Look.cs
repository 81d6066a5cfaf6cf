namespace ContentBuilder.World.Squads;

/// <summary>Names of the textures and the hair model that make up a player's head.</summary>
public sealed record Look(string Skin, string Face, string Hair, int HairColour, string Beard, string Eye, string Eyebrow);
