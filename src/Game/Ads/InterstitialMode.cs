namespace HV;

/// <summary>How an advert may fill the screen.</summary>
public enum InterstitialMode { Normal, Tidy }
