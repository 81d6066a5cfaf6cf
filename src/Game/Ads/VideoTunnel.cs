namespace HV;

/// <summary>The usual log names of rewarded videos.</summary>
public enum VideoTunnel { Skip_Match, Skip_CupMatch, skip_match_startMatch, skip_match_halfTime, skip_match_ingame }
