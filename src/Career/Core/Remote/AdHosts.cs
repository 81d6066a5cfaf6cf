namespace HV;

/// <summary>Settings: the hosts that adverts speak to. Without a host nothing is requested or opened.</summary>
public sealed class AdHosts : Singleton<AdHosts>
{
    /// <summary>Keeps newer ad-unit files.</summary>
    public string AdUnits { get; set; } = "";

    /// <summary>Counts how often the promotion was seen.</summary>
    public string Impression { get; set; } = "";

    /// <summary>Leads to the promoted game's store page.</summary>
    public string Click { get; set; } = "";
}
