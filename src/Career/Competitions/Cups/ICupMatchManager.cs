namespace HV;

/// <summary>What a cup has beyond other competitions.</summary>
public interface ICupMatchManager
{
    List<CupMatchBase> GroupMatchs { get; }

    /// <summary>Those drawn so far, round by round.</summary>
    List<CupMatchBase> KnockoutMatchs { get; }

    /// <summary>True in the knock-out stage, false in the groups; -1 asks for the current round.</summary>
    bool CupStage(int round);

    /// <summary>The round of a defeat is told only right after it; later only champion and runner-up are still true.</summary>
    CupHonor UserHonor();
}
