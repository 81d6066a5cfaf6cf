namespace HV;

/// <summary>One message of the match engine.</summary>
public sealed class GameMessage
{
    public ushort OpCode { get; internal set; }
}
