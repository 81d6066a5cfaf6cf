namespace HV;

/// <summary>Kinds of pictures in the order of a packet's picture file.</summary>
public enum TextureType { CompetitionIcon, PlayerIcon, TeamBadge, AwayJersey, HomeJersey, AwayGKJersey, HomeGKJersey, count }
