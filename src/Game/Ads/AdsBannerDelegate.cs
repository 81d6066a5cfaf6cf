namespace HV;

/// <summary>Hears of the banner, on the main thread.</summary>
public class AdsBannerDelegate
{
    /// <summary>It has loaded, or is shown again.</summary>
    public virtual void BannerOpend() { }
}
