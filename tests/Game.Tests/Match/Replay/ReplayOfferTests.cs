using Support.Competitions;

namespace Game.Tests.Match.Replay;

public sealed class ReplayOfferTests
{
    [Fact]
    public void A_replay_waits_behind_a_video_whose_reward_is_given_and_skipping_the_match_ends_it()
    {
        using var game = new WatchedMatch(CupTieWithVideos);
        var match = game.Match;
        var fixture = TestSample.matchData!;
        game.Engine.Sides[match.UserTeamId].Men[3].Fatigue = .6f;
        game.Until(() => match.inGamePlayers[match.UserTeamId].Any(static player => player.ingameFatigues > .5f));

        var stamina = Take("restoreStamina");
        var ball = match.Ball.Position;
        game.Host.Run(30);
        Assert.Equal((true, ball), (game.InReplay, match.Ball.Position));
        game.Until(() => !stamina.Owner.Active, Win_RewardWait.Seconds + 1);
        Assert.True(game.InReplay);
        Assert.False(match.GetAIMatchListener<IngameTacticsMgr>()!.CanRestoreStamina());
        game.Until(() => !game.InReplay);
        game.ExpectPlayToGoOn();
        Assert.InRange(game.Engine.Sides[match.UserTeamId].Men[3].Fatigue, 0, .5f);

        match.Socres[match.UserTeamId] = 3;
        Take("skipMatch");
        game.Until(() => fixture.isFinished && PlayedMatch.Match == null, seconds: 600);

        Button Take(string offer)
        {
            game.Shoot(across: 6);
            game.Until(() => game.InReplay);
            var button = game.Replays.offers.Owner.Find(offer)!.Get<Button>()!;
            game.Until(() => button.Usable && DeviceWatch.Playing, seconds: 2);
            game.Host.Key(VideoOffers.TakeKey);
            game.Until(static () => Halvorine.ShowingAd, seconds: 2);
            return button;
        }
    }

    private static CupMatchBase CupTieWithVideos()
    {
        EasySave.SetInt("match_completed_count", 1);
        ADMobSDK.Instance.CheckLoadRewardAd();
        return Cups.Begin().GetNextMatch()!;
    }
}
