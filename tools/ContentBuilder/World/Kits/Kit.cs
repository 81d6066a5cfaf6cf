namespace ContentBuilder.World.Kits;

/// <summary>What a team wears at home or away.</summary>
public sealed record Kit(int Id, Outfit Outfield, Outfit Goalkeeper, string Badge, int Maker);
