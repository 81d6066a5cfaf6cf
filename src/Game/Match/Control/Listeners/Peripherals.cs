namespace HV;

/// <summary>Services for the listeners of a match; this one is silent.</summary>
public class Peripherals
{
    public virtual PlaySoundHelper? playSoundHelper => null;

    /// <summary>Dresses the referee and the linesmen.</summary>
    public virtual void ApplyOfficials(PlayerBoneHolder[] officials) { }
}
