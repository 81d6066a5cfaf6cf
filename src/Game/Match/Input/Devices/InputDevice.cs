namespace HV;

public enum InputDevice { Keyboard, Gamepad, Pointer }
