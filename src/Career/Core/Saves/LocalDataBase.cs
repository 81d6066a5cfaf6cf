using Srv;

namespace HV;

/// <summary>Base of everything kept in the local part of the main save.</summary>
public abstract class LocalDataBase
{
    protected static LocalSave Data => PlayerSetting.setting.Localdata ??= new LocalSave();

    /// <param name="same">The new value equals the old one, so there is nothing to save.</param>
    protected static void MarkDirty(bool same = false)
    {
        if (!same) PlayerSetting.MarkLocalDirtyFlag();
    }
}
