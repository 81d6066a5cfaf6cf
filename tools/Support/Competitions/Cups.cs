namespace Support.Competitions;

/// <summary>Begins and plays standalone cups of the real game. Opens no window. The game's tables must be loaded.</summary>
public static class Cups
{
    /// <summary>A new cup in a file of its own, in its first edition, with the first team of the first group.</summary>
    /// <param name="wins">So many rounds are over, all won by the user.</param>
    public static FACup Begin(string type = "worldCup", int wins = 0)
    {
        var edition = FACupManager.Instance.GetProtoByType(type)![0];
        var cup = Begin(edition, edition[0][0]);
        for (var round = 0; round < wins; round++) cup.PlayRound((2 + round % 2, round % 2));
        return cup;
    }

    public static FACup Begin(FACupGroupsData edition, int team)
    {
        var cup = FACupManager.Instance.CreateWithSingleCupMode(edition.type);
        cup.CupProto = edition;
        cup.CreateNewCup();
        cup.ArrangeUserTeam(team);
        return cup;
    }

    /// <summary>The user's next match up to its final whistle.</summary>
    /// <param name="score">The user's goals and his opponent's; simulated without.</param>
    public static CupMatchBase Whistle(this FACup cup, (int User, int Opponent)? score = null)
    {
        var match = cup.GetNextMatch()!;
        match.OnMatchFakeFinish(score is { } given ? match.Ending(given) : match.Simulated());
        return match;
    }

    /// <summary>Plays the user's next match and the rest of its round.</summary>
    public static CupMatchBase PlayRound(this FACup cup, (int User, int Opponent)? score = null)
    {
        var match = cup.Whistle(score);
        cup.UpdateToNextRound();
        return match;
    }
}
