namespace HV;

public partial class ClubPlayer
{
    /// <summary>The hundreds are the classes of injury, the rest their kinds. Stored in saves: never renumber.</summary>
    public enum InjuryType
    {
        None = 0,
        Slight = 100, SlightStrain, MinorSprain,
        Injury = 200, TendonStrain, GroinStrain,
        Serious = 300, BrokenLeg, TornLigament,
    }
}
