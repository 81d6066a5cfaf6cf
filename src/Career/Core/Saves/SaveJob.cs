namespace HV;

/// <summary>A record on its way to its files; <paramref name="Failed"/> is called on the main thread when one of them could not be written.</summary>
/// <param name="Record">Null deletes the files, but only when a copy of everything before it is on the disk.</param>
internal sealed record SaveJob(byte[]? Record, IReadOnlyList<string> Paths, Action Failed);
