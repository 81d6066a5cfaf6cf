namespace HV;

public enum BodyType { Thin, Strong, Normal, Count }
