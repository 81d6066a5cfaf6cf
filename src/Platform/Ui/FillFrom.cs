namespace Platform;

public enum FillFrom { Left, Right, Bottom, Top }
