namespace HV;

/// <summary>Finds the player whom a shot of many is to follow.</summary>
internal sealed class Spotlight
{
    private float best = float.NegativeInfinity;

    public TimelinePlayerControler? Man { get; private set; }

    /// <summary>True when he is the best so far.</summary>
    public bool Takes(TimelinePlayerControler man, float merit)
    {
        if (man.isOfficials || merit <= best) return false;
        best = merit;
        Man = man;
        return true;
    }
}
