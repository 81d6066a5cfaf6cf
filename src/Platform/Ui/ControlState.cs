namespace Platform;

internal enum ControlState { Normal, Highlighted, Pressed, Disabled }
