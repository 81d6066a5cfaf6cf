using Game.Tests.Ui;

namespace Playthrough;

public sealed class FriendlyTests : IDisposable
{
    private const string Prematch = "Win_Prematch", Pick = "Win_Choose_LeagueClub";

    private readonly Evening evening = new();

    private static CupMatchBase Fixture => FriendlyMatchManager.Instance.GetNextMatch()!;

    public void Dispose() => evening.Dispose();

    [Fact]
    public void A_new_player_plays_two_friendlies()
    {
        evening.Keep("menu");
        var first = PlayFriendly(evening.With(Hand.Device.Keyboard), "first");
        var second = PlayFriendly(evening.With(Hand.Device.Mouse), "second");
        Assert.NotEqual(first, second);
    }

    /// <summary>From the menu through a whole match and back; answers with the teams.</summary>
    private (int Home, int Away) PlayFriendly(Hand hand, string name)
    {
        hand.Use("MainView/friendly");
        ChooseTeam(hand, "btnChooseMyTeam");
        ChooseTeam(hand, "btnChooseOppTeam");
        var teams = (Fixture.homeId, Fixture.awayId);
        evening.Keep($"{name}-teams");

        hand.Use($"{Prematch}/btn_play_tip");
        evening.Keep($"{name}-line-up");
        hand.Use("Win_Formation/btnContinue");
        evening.Until(static () => Evening.Match != null);
        if (EasySave.GetInt("_teaching") == 0) Learn(hand);
        evening.PlayHalf($"{name}-half-1");
        evening.Keep($"{name}-half-time");
        hand.Use("Win_Statistics/btnHome");
        hand.Use("Win_Formation/btnContinue");
        evening.PlayHalf($"{name}-half-2");
        Assert.True(TestSample.matchData!.isFinished);
        evening.Keep($"{name}-result");
        hand.Use("Win_Statistics/btnHome");
        evening.Until(static () => Evening.InMenu);
        evening.Keep($"{name}-menu");
        return teams;
    }

    /// <summary>Reads what the keys do, which is told before the first kick-off.</summary>
    private void Learn(Hand hand)
    {
        evening.Until(static () => ViewManager.Instance.CurrentWindowId == WindowID.Win_Teaching);
        evening.Keep("keys");
        hand.Use("Win_Teaching/btnNext");
        hand.Use("Win_Teaching/btnNext");
        hand.Use("Win_Teaching/btn_Close");
    }

    /// <summary>Takes another team than the one that is offered.</summary>
    private void ChooseTeam(Hand hand, string button)
    {
        var before = (Fixture.homeId, Fixture.awayId);
        hand.Use($"{Prematch}/{button}");
        hand.Use(hand.Unchosen(Pick));
        hand.Use($"{Pick}/btnContinue");
        Assert.NotEqual(before, (Fixture.homeId, Fixture.awayId));
    }
}
