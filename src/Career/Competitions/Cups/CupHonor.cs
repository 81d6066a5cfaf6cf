namespace HV;

/// <summary>How far the user came. <see cref="QUARTERFINAL"/> is the last four, <see cref="EIGHTHFINALS"/> the last eight.</summary>
public enum CupHonor { CHAMPION, SECOND_PLACE, THIRD_PLACE, QUARTERFINAL, EIGHTHFINALS, OTHER }
