/*
 * Shows one cup's bracket and draws the lines between its rounds. Opening hands the knock-out
 * matches to the slots by index, decides whether the third-place match and the champion are seen,
 * and starts a coroutine that sizes the lines once the columns have positions to measure.
 * CupWindows opens the window first and then calls Fill to set the way out.
 */
namespace HV;

/// <summary>The bracket of a cup from the last sixteen to the final.</summary>
public sealed class CupFixtures : WindowBase
{
    private const int FinalRound = 7, LayoutFrames = 2;

    /// <summary>The columns; their children are the matches from the top.</summary>
    public SceneObject round16_l = null!, round16_r = null!, round8_l = null!, round8_r = null!, round4_l = null!, round4_r = null!, final = null!;

    /// <summary>In the order of the cup's knock-out fixtures; that for third place is the last.</summary>
    public List<BracketSlot> matchList = [];

    public BracketSide champion = null!;
    public TrophySlot trophy = null!;
    public CompetitionBar top = null!;
    public Label cupName = null!, roundName = null!;
    public Button btnContinue = null!, btnBack = null!;

    /// <param name="parameter">The cup.</param>
    public override void OnOpen(object? parameter)
    {
        EventLog.LogEventOnce("enter_view", "view", "fixtures");
        var cup = (FACup)parameter!;
        top.Show(cup);
        cupName.text = cup.Name;
        roundName.text = cup.RoundName(-1);
        trophy.Show(CompetitionLook.TrophyOf(cup));
        // A slot whose index has no match yet gets null and draws itself empty, so a half-played
        // cup still fills the whole bracket.
        foreach (var (i, slot) in matchList.Index()) slot.Show(cup.KnockoutMatchs.ElementAtOrDefault(i));
        ShowFinals(cup, cup.GetMatchByRound(FinalRound));
        btnContinue.onClick.Add(Close);
        btnBack.onClick.Add(Close);
        Run(DelayLayout());
    }

    /// <param name="afterMatch">The way leads on instead of back.</param>
    public CupFixtures Fill(bool afterMatch)
    {
        this.OfferOneWay(btnContinue, btnBack, afterMatch);
        return this;
    }

    private void ShowFinals(FACup cup, List<CupMatchBase> finals)
    {
        // The last slot's parent is switched, not the slot, and it stays hidden while the final
        // round holds fewer than two matches.
        matchList[^1].Owner.Parent!.SetActive(finals.Count > 1);
        // The first match of the round counts as the final; with no match or no winner yet the
        // champion stays hidden.
        var winner = finals.FirstOrDefault()?.GetWinner();
        champion.Owner.Parent!.SetActive(winner != null);
        if (winner != null) champion.Show(winner, isUsers: winner == cup.UserTeamData);
    }

    private IEnumerator DelayLayout()
    {
        // Runs for frames 0, 1 and 2, so three passes in all; each overwrites the lengths of the
        // last and so picks up flags that the layout has moved meanwhile.
        for (var frame = 0; frame <= LayoutFrames; frame++)
        {
            Connection();
            yield return null;
        }
    }

    private void Connection()
    {
        Connection(round16_r, round8_r, isRight: true);
        Connection(round8_r, round4_r, isRight: true);
        Connection(round4_r, final, isRight: true);
        Connection(round4_l, final, isRight: false);
        Connection(round8_l, round4_l, isRight: false);
        Connection(round16_l, round8_l, isRight: false);
    }

    private void Connection(SceneObject cur, SceneObject next, bool isRight)
    {
        foreach (var (i, child) in cur.Children.Index())
        {
            var from = child.Get<BracketSlot>()!;
            // Neighbours share a next match: children 2 and 3 both lead to child 1, so the order
            // of children must follow the draw.
            var to = next.Children[i / 2].Get<BracketSlot>()!;
            // An even child feeds home and an odd one away. Each semi-final column leads into the
            // final from its own side, where index 0 would send both to home, so there the side
            // decides: left to home, right to away.
            var feedsAway = next == final ? isRight : i % 2 == 1;
            var target = feedsAway ? to.away : to.home;
            from.home.CalculateLineLength(Owner, target, isRight);
            from.away.CalculateLineLength(Owner, target, isRight);
        }
    }
}
