using Google.Protobuf;
using Srv;

namespace HV;

/// <summary>Counters and names that all careers share.</summary>
public sealed class StaticLocalArchives(string name) : LocalArchives(name, ArchiveType.Static)
{
    public StaticArchive data { get; internal set; } = new();
    public override IMessage Setting => data;
}
