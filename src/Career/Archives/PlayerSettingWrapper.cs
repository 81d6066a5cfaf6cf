using Google.Protobuf;

namespace HV;

/// <summary>Stands for the main save where a store expects a career file.</summary>
public sealed class PlayerSettingWrapper(string name) : LocalArchives(name, ArchiveType.Static)
{
    public override IMessage Setting => throw new NotSupportedException("This data is part of the main save.");
    public override void MarkDirty() => PlayerSetting.MarkLocalDirtyFlag();
}
