namespace HV;

/// <summary>Each is named as its template.</summary>
public enum EffectID { None, Energy, Ani_coin, EffectMax }
