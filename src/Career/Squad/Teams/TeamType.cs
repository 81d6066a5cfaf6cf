namespace HV;

/// <summary>The kinds of teams, told apart by their ids.</summary>
public enum TeamType { NationalTeam, Club, System, All }
