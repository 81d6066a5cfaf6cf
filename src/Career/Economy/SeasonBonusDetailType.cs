namespace HV;

/// <summary>Stored in saves: never renumber.</summary>
public enum SeasonBonusDetailType { Champion, Second, PlayerGoalRank, PlayerAssistRank }
