namespace Platform;

/// <summary>The keys that change what another one does.</summary>
[Flags]
internal enum Modifiers { None = 0, Shift = 1, Control = 2, Command = 4 }
