namespace HV;

public sealed partial class FACupManager
{
    internal const string LastPlayedKey = "last_played_cup_new";

    private FACup? lastPlayed;

    /// <summary>The user has left a match of a standalone cup.</summary>
    public event Action<FACupMatch, CupExit>? OnMatchLeft;

    /// <summary>The standalone cups. Those that are over are gone at the next start.</summary>
    public List<FACup> singleCupMode { get; } = [];

    /// <summary>The standalone cup that was played last, if it goes on.</summary>
    public FACup? LastPlayedCup
    {
        get
        {
            lastPlayed ??= singleCupMode.Find(IsPlayedLast);
            if (lastPlayed is { UserTeamData: null }) ResetLastPlayed();
            // the name of one that is over is kept until the user has read how it ended
            return lastPlayed?.IsFinish() == false ? lastPlayed : null;
        }
        set
        {
            EasySave.SetString(LastPlayedKey, value?.storer.FileName ?? "");
            value?.RecordTime = CompetitionRules.RecordTimeNow();
            lastPlayed = value?.IsFinish() == false ? value : null;
        }
    }

    /// <summary>The cup played last, if it was over when the game was closed and the user hasn't read how it ended. It isn't listed.</summary>
    public FACup? UntoldCup { get; private set; }

    public void ResetLastPlayed() => LastPlayedCup = null;

    /// <summary>The user has read how the cup ended.</summary>
    public void ForgetEnd(FACup cup)
    {
        if (IsPlayedLast(cup)) ResetLastPlayed();
    }

    /// <summary>Lists that cup like any other that has just ended.</summary>
    public FACup? TakeUntoldCup()
    {
        var cup = UntoldCup;
        UntoldCup = null;
        if (cup != null) singleCupMode.Add(cup);
        return cup;
    }

    /// <summary>A cup in a new file. The caller may choose its edition, and then builds it with <see cref="FACup.CreateNewCup"/>.</summary>
    public FACup CreateWithSingleCupMode(string protoName)
    {
        var file = LocalArchivesManager.CreateNationalArchive(protoName);
        var cup = CreateCup(file.data, protoName, file.PlayerManager, file.TeamDataManager, ConfigVariantID.None, file);
        singleCupMode.Add(cup);
        return cup;
    }

    public void DeleteFACup(FACup fACup)
    {
        ForgetEnd(fACup);
        singleCupMode.Remove(fACup);
        fACup.MatchSnapshot.Delete();
        fACup.GetLastUserMatch()?.Highlight.Delete();
        if (fACup.storer is NationalLocalArchives file) LocalArchivesManager.DeleteNationalArchive(file);
    }

    internal void MatchLeft(FACupMatch match, CupExit exit) => OnMatchLeft?.Invoke(match, exit);

    private static bool IsPlayedLast(FACup cup) => EasySave.GetString(LastPlayedKey) == cup.storer.FileName;
    private static bool IsOver(FACup cup) => cup.UserTeamData == null || cup.IsFinish();

    private void LoadStandaloneCups()
    {
        lastPlayed = UntoldCup = null;
        singleCupMode.Clear();
        foreach (var file in LocalArchivesManager.AllNationalLocalArchives)
        {
            try
            {
                LoadStandaloneCup(file);
            }
            catch (Exception e)
            {
                Log.Error($"The cup {file.FileName} can't be built", e);
                file.SetAside();
            }
        }
    }

    private void LoadStandaloneCup(NationalLocalArchives file)
    {
        if (LoadFromArchive(file.data, file) is not { } cup) return;
        if (cup.IsRoundLeftOpen) cup.UpdateToNextRound();
        // The title must be on its way to the disk before the only other record of it goes.
        if (cup.IsWonByUser) PlayerSetting.Save();
        if (!IsOver(cup)) singleCupMode.Add(cup);
        // the window that tells the end forgets which cup was played last
        else if (cup.UserTeamData != null && IsPlayedLast(cup)) UntoldCup = cup;
        else DeleteFACup(cup);
    }
}
