namespace HV;

/// <summary>One round of a competition. The user's match takes the room that the list of all fixtures leaves.</summary>
public sealed class RoundPage : Component
{
    private const float Gap = 24, LeastDuel = 190, BoardHead = 64, RowHeight = 70, LargestTeams = 1.55f;

    public CompetitionStage stage = null!;
    public RectTransform duel = null!, board = null!;
    public DuelSide homeSide = null!, awaySide = null!;
    public Label result = null!, roundName = null!;
    public ShootOutLine shootOut = null!;
    public GUIMatchList list = null!;

    /// <summary>The fixtures of a cup's round. Of the final and the match for third place only the user's is listed, else the latter.</summary>
    public static List<CupMatchBase> FixturesOf(FACup cup, int round)
    {
        List<CupMatchBase> fixtures = [.. cup.GetMatchByRound(round)];
        var rules = cup.CupProto.rules;
        var isFinal = rules.finalFormat == CupRules.KnockoutFormat.BO2 ? round >= cup.MaxRound - 1 : round == cup.MaxRound;
        if (rules.HasThirdPlace && isFinal && fixtures.Count > 1) fixtures.RemoveAt(fixtures[0].UserTeam != null ? 1 : 0);
        return fixtures;
    }

    public void Show(IMatchManager competition, string round, List<CupMatchBase> fixtures)
    {
        stage.Show(competition);
        roundName.text = round;
        var room = Owner.Rect.Size.Y - Gap;
        var listed = MathF.Min(room - LeastDuel, BoardHead + RowHeight * fixtures.Count);
        board.SizeDelta = board.SizeDelta with { Y = listed };
        duel.SizeDelta = duel.SizeDelta with { Y = room - listed };
        list.Show(fixtures);
        duel.Owner.SetActive(fixtures.Count > 0);
        if (fixtures.Count > 0) ShowDuel(fixtures.Find(static match => match.UserTeam != null) ?? fixtures[0], (room - listed) / LeastDuel);
    }

    private void ShowDuel(CupMatchBase match, float growth)
    {
        var scale = MathF.Min(growth, LargestTeams);
        homeSide.Show(match.homeTeam, isHome: true, match.awayId, scale);
        awaySide.Show(match.awayTeam, isHome: false, match.homeId, scale);
        result.text = GUIMatchList.ScoreText(match, " - ");
        shootOut.Show(match);
        // the plate has the first result already
        if (!match.isFinished) shootOut.tie!.text = GUIMatchList.Note(match);
    }
}
