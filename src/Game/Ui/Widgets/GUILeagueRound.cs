namespace HV;

/// <summary>Leafs through the rounds of a competition.</summary>
public sealed class GUILeagueRound : Component
{
    public GUIMatchList list = null!;
    public Label roundName = null!;
    public Button btnNext = null!, btnPrevious = null!;

    public IMatchManager? matchMgr { get; private set; }

    /// <summary>Brings a round into the competition; beyond one end it goes on at the other.</summary>
    public static int CheckRoundValid(IMatchManager mgr, ref int curRound)
    {
        if (curRound < 1 || mgr.MaxRound < 1) curRound = mgr.MaxRound;
        else if (curRound > mgr.MaxRound) curRound = (curRound - 1) % mgr.MaxRound + 1;
        return curRound;
    }

    /// <param name="curRound">From 1.</param>
    public void Show(IMatchManager mgr, int curRound)
    {
        matchMgr = mgr;
        // shown again, the buttons must not turn two pages at once
        btnNext.onClick.Clear();
        btnPrevious.onClick.Clear();
        btnNext.onClick.Add(() => Turn(1));
        btnPrevious.onClick.Add(() => Turn(-1));
        Turn(0);

        void Turn(int way)
        {
            curRound += way;
            UpdateList(CheckRoundValid(mgr, ref curRound));
            btnNext.Owner.SetActive(curRound != mgr.MaxRound);
            btnPrevious.Owner.SetActive(curRound != 1);
        }
    }

    public void UpdateList(int curRound)
    {
        roundName.text = matchMgr!.RoundName(curRound);
        list.Show(matchMgr.GetMatchByRound(curRound));
    }
}
