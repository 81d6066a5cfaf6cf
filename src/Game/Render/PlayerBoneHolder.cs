namespace HV;

/// <summary>The bones of a player's or official's model.</summary>
public sealed class PlayerBoneHolder : Component;
