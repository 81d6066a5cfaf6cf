namespace HV;

public enum E_ButtonColorStyle { BlueStyle, RedStyle, GreenStyle, PurpleStyle, OriginStyle }
