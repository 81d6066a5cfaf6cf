namespace HV;

/// <summary>Stand-in: of a season's competitions it shows only the league.</summary>
public sealed class Win_SeasonInfo : WindowBase
{
    public Win_LeagueInfo league = null!;
    public Button btnBack = null!, btnNext = null!;

    /// <param name="parameter">The calendar of a level.</param>
    public override void OnOpen(object? parameter)
    {
        league.Fill(((FixtureListData)parameter!).league, match: null, showBackBtn: false);
        btnBack.onClick.Add(Close);
        btnNext.onClick.Add(Close);
        this.OfferOneWay(btnNext, btnBack, isOnward: false);
    }

    public Win_SeasonInfo ToFirstPage() => this;

    public Win_SeasonInfo SetNextAction(Action action)
    {
        btnNext.onClick.Add(action);
        this.OfferOneWay(btnNext, btnBack, isOnward: true);
        return this;
    }

    public Win_SeasonInfo SetBackBtnActive(bool active)
    {
        btnBack.Owner.SetActive(active);
        this.PressOnBackKey(active ? btnBack : btnNext);
        return this;
    }
}
