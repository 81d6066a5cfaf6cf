namespace HV;

/// <summary>How an advert may fill the screen; each mode has a slot of its own.</summary>
public enum InterstitialMode { Normal, Tidy, Count }
