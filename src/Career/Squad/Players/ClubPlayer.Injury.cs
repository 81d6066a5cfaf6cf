namespace HV;

public partial class ClubPlayer
{
    private InjuryType tmpInjuryType;
    private int tmpRecoveryTime;

    public bool IsInjury => archives.InjuryType != 0 || tmpInjuryType != InjuryType.None;

    /// <summary>In a career a date for <see cref="Utils.DateSince2022"/>, in a cup the round from which he is fit again.</summary>
    public int RecoveryTime => archives.RecoveryTime;

    /// <summary>Injures him in a match; it counts once the match is settled. Only careers and cups know injuries.</summary>
    public void OnInjury(InjuryType type, IMatchManager matchManager)
    {
        var (kind, days, rounds) = DrawInjury(type, Rng.Shared);
        if (matchManager.RegionalLeague is { } career) tmpRecoveryTime = Utils.SecondsSince2022(career.CurrentDate.AddDays(days));
        else if (matchManager.Type == MatchManagerType.FACup) tmpRecoveryTime = matchManager.Round + rounds;
        else return;
        tmpInjuryType = kind;
    }

    /// <summary>Makes the injury of the match last.</summary>
    public void SaveInjury()
    {
        if (tmpInjuryType != InjuryType.None && tmpRecoveryTime != 0)
        {
            archives.InjuryType = (int)tmpInjuryType;
            archives.RecoveryTime = tmpRecoveryTime;
            Save();
        }
        ResetTempInjury();
    }

    public void ResetTempInjury()
    {
        tmpInjuryType = InjuryType.None;
        tmpRecoveryTime = 0;
    }

    public void CheckInjuryRecover(IMatchManager matchManager)
    {
        if (!IsInjury) return;
        var fit = matchManager.RegionalLeague is { } career
            ? career.CurrentDate >= Utils.DateSince2022(archives.RecoveryTime)
            : matchManager.Type == MatchManagerType.FACup && matchManager.Round >= archives.RecoveryTime;
        if (fit) RecoverInjury();
    }

    /// <summary>Days in a career, else rounds; 0 for an injury that is not settled yet.</summary>
    public int TimeToRecover(IMatchManager matchManager) => Math.Max(0, matchManager.RegionalLeague is { } career
        ? (int)Math.Ceiling((Utils.DateSince2022(RecoveryTime) - career.CurrentDate).TotalDays)
        : RecoveryTime - matchManager.Round);

    public void RecoverInjury()
    {
        archives.InjuryType = archives.RecoveryTime = 0;
        Save();
    }

    private static (InjuryType Kind, int Days, int Rounds) DrawInjury(InjuryType type, Rng rng) => type switch
    {
        InjuryType.Serious => ((InjuryType)rng.Range(301, 303), rng.Range(15, 20), 4),
        InjuryType.Injury => ((InjuryType)rng.Range(201, 203), rng.Range(20, 30), 3),
        _ => ((InjuryType)rng.Range(101, 103), rng.Range(10, 14), 2),
    };
}
