namespace HV;

/// <summary>The names of the sounds of which one is drawn when the engine reports a moment.</summary>
public sealed record HVKeyValue_ListStrOpcode(List<string> key, OpCode value) : HVKeyValuePair<List<string>, OpCode>(key, value);
