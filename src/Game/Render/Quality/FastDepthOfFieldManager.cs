namespace Common;

/// <summary>Switches blurred backgrounds on where the graphics are fine enough.</summary>
public sealed class FastDepthOfFieldManager : Singleton<FastDepthOfFieldManager>
{
    private bool switching;

    public HashSet<FastDepthOfField> DepthOfFieldList { get; } = [];

    public void Register(FastDepthOfField effect)
    {
        if (DepthOfFieldList.Add(effect)) Switch(effect);
    }

    /// <summary>One that was only switched off here stays known, or it would never come back.</summary>
    public void Unregister(FastDepthOfField effect)
    {
        if (!switching) DepthOfFieldList.Remove(effect);
    }

    public void Refresh()
    {
        DepthOfFieldList.RemoveWhere(static effect => !effect.Alive());
        foreach (var effect in DepthOfFieldList) Switch(effect);
    }

    private void Switch(FastDepthOfField effect)
    {
        switching = true;
        // a processor that draws would need nearly twice as long for each picture
        effect.Enabled = AutoGraphicQuality.CurQualityIndex > 1 && !Loop.Gpu.Info.Software;
        switching = false;
    }
}
