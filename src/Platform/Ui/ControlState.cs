namespace Platform;

public enum ControlState { Normal, Highlighted, Pressed, Disabled }
