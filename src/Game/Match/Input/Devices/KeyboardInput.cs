using EngineMessages;

namespace HV;

/// <summary>A key or gamepad button and what it does in attack and in defence; <see cref="InputFunction.Stop"/> is nothing.</summary>
public sealed class KeyboardInput(int code, InputFunction off, InputFunction def)
{
    public int code { get; } = code;
    public InputFunction off { get; set; } = off;
    public InputFunction def { get; set; } = def;

    /// <summary>Whether the user's side attacked when the key was pressed.</summary>
    public bool offensive { get; set; }

    /// <summary>When it was pressed last.</summary>
    public double Since { get; set; } = double.NegativeInfinity;

    /// <summary>Its press was told and its release is due.</summary>
    public bool KeyDown { get; set; }

    public InputFunction Function(bool offensive) => offensive ? off : def;
}
