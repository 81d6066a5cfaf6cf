namespace HV;

/// <summary>Gives a window the look of master leagues or the usual one.</summary>
public sealed class MasterLeagueThemeHelper : Component
{
    public SceneObject[] normal = [], master = [];

    public void SetTheme(bool isMaster)
    {
        foreach (var decoration in normal) decoration.SetActive(!isMaster);
        foreach (var decoration in master) decoration.SetActive(isMaster);
    }
}
