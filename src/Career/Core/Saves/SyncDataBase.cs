using Srv;

namespace HV;

/// <summary>Base of everything kept in the synced part of the main save.</summary>
public abstract class SyncDataBase
{
    protected static SyncData Data => PlayerSetting.setting.Syncdata ??= new SyncData { Verion = 1 };

    protected static void MarkDirty(bool same = false)
    {
        if (!same) PlayerSetting.MarkSyncDirtyFlag();
    }
}
