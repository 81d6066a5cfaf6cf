namespace HV;

/// <summary>What the key legend tells about.</summary>
public enum LegendTopic { Attack, Defence, SetPiece, KickOff, ThrowIn, Penalty, Save, ShootOut }
