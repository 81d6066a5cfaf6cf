using EngineMessages;

namespace HV;

/// <summary>A button on the screen: what it does in attack and defence, and what once the finger has slid off it.</summary>
public sealed class TouchInput(InputFunction nor_off, InputFunction nor_def, InputFunction ext_off, InputFunction ext_def)
{
    public InputFunction nor_off { get; } = nor_off;
    public InputFunction nor_def { get; } = nor_def;
    public InputFunction ext_off { get; } = ext_off;
    public InputFunction ext_def { get; } = ext_def;

    public bool keyDown { get; set; }

    /// <summary>The finger has slid off while it was held.</summary>
    public bool keyExiting { get; set; }

    /// <summary>Whether the user's side attacked when it was pressed.</summary>
    public bool offensive { get; set; }

    /// <summary>When it was pressed last.</summary>
    public double Since { get; set; } = double.NegativeInfinity;

    public InputFunction Pressed => offensive ? nor_off : nor_def;
    public InputFunction Extended => offensive ? ext_off : ext_def;
}
