namespace HV;

/// <summary>Kinds of edited pictures; None is a badge or logo.</summary>
public enum ArchivesDetailType { None, HomeJersey, AwayJersey, HomeGKJersey, AwayGKJersey, ClubPlayerIcon, NationalPlayerIcon }
