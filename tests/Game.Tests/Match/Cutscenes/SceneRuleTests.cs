/*
 * Checks the rules behind the scenes around a match: where a scorer runs, which video is offered,
 * who lifts a trophy, and how men walk off or are steered. The trophy tests play a league or cup
 * through a saved game and compare MatchVerdict with the competition's own state. The walking
 * tests move a point or an object in small steps and check it on the way.
 */
using EngineMessages;
using Schema.Rules;
using Support.Competitions;

namespace Game.Tests.Match.Cutscenes;

public sealed class SceneRuleTests
{
    /// <summary>
    /// In the rows with z up to 20 either way, x grows by 4, even from -45, and z goes to 28 on his
    /// side. From z 25 he keeps his x and goes to 34. On 34 already, he runs 8 along it: from 30 to
    /// 38, but from 41 back to 33.
    /// </summary>
    [Theory]
    [InlineData(30, -20, 34, -28)]
    [InlineData(-45, 20, -41, 28)]
    [InlineData(30, 34, 38, 34)]
    [InlineData(41, 34, 33, 34)]
    [InlineData(30, 25, 30, 34)]
    [InlineData(0, 0, 4, 28)]
    public void A_scorer_runs_to_his_side_of_the_pitch(float x, float z, float toX, float toZ) =>
        Assert.Equal(new Vector2(toX, toZ), JoyPlace.From(new Vector2(x, z)));

    /// <summary>
    /// With a plan, turn works the opposite way for a side that is behind: at .2 fatigue, stamina
    /// is offered on turn when leading by 2, and off turn when trailing by 1. A fatigue of .2 is
    /// enough and .19 is not. Without a plan, a lead of 3 skips the match and a lead of 2 restores
    /// stamina.
    /// </summary>
    [Theory]
    [InlineData(true, 2, true, .2f, false, VideoOffer.RestoreStamina)]
    [InlineData(true, 2, false, .9f, false, VideoOffer.SkipMatch)]
    [InlineData(true, 1, true, .19f, true, null)]
    [InlineData(true, -1, false, .2f, true, VideoOffer.RestoreStamina)]
    [InlineData(true, -1, true, 0, true, VideoOffer.BoostMorale)]
    [InlineData(true, -1, true, 0, false, null)]
    [InlineData(true, -1, false, 0, true, VideoOffer.SkipMatch)]
    [InlineData(false, 3, true, .9f, true, VideoOffer.SkipMatch)]
    [InlineData(false, 2, true, .5f, true, VideoOffer.RestoreStamina)]
    [InlineData(false, -1, true, .4f, true, null)]
    public void The_offer_follows_the_score(bool plan, int lead, bool turn, float fatigue, bool morale, VideoOffer? offer) =>
        Assert.Equal(offer, new OfferChoice(plan, lead, turn, CanRestore: true, fatigue, morale).Offer);

    [Fact]
    public void The_league_trophy_goes_to_whoever_leads_when_all_results_of_the_last_day_are_in()
    {
        using var game = new SavedGame();
        var career = Careers.Club();
        var league = career.Calendar().league;
        // Stops on the day of his match in the last round, with that match still to be played.
        while (career.Today() is not LeagueMatch match || match.round < league.MaxRound)
        {
            // he stays near the top, so that the last day decides
            career.PlayToday(league.UserRank() > 0 ? (2, 0) : (0, 2));
            Assert.True(career.NextDay());
        }
        var last = career.Today();
        HashSet<bool> seen = [];
        for (var evening = 0; evening < 200; evening++)
        {
            // The results of the round are wiped, so that the same last day can be played again
            // with another outcome.
            foreach (var match in league.GetMatchByRound(last.round)) (match.HomeScore, match.AwayScore, match.IsFinished) = (0, 0, false);
            career.PlayToday();
            var verdict = MatchVerdict.Of(last, MatchPhase._2NdHalf, [last.homeScore, last.awayScore]);
            // The first arm has to come first, because a verdict can name a winner without a
            // trophy.
            var lifted = verdict switch { { LiftsTrophy: false } => -1, { Winner: 0 } => last.homeId, _ => last.awayId };
            Assert.Equal(league.IsChampion(), lifted == career.UserTeamId);
            // In his match the trophy goes to the champion or to nobody, as the champion may be
            // playing elsewhere.
            Assert.Contains(lifted, new[] { -1, league.GetChampion() });
            seen.Add(league.IsChampion());
        }
        // Both outcomes must have come up, or the comparison above would have been tested on one
        // side only.
        Assert.Equal(2, seen.Count);
    }

    [Fact]
    public void A_cup_is_lifted_only_when_its_final_is_decided_in_play()
    {
        using var game = new SavedGame();
        var cup = Cups.Begin();
        // Winner is an index, 0 for home and 1 for away. A win in the first round brings neither
        // title nor trophy.
        Assert.Equal(new(1), MatchVerdict.Of(cup.GetNextMatch()!, MatchPhase._2NdHalf, [0, 1]));
        while (cup.Round < cup.MaxRound) cup.PlayRound((2, 0));
        var final = cup.GetNextMatch()!;
        // The last round holds exactly one match besides the final; Single throws otherwise.
        var third = cup.GetMatchByRound(cup.MaxRound).Single(match => match != final);
        // A final won after extra time gives title and trophy, while one won on penalties gives
        // the title without the lifting.
        Assert.Equal(new(0, IsChampion: true, LiftsTrophy: true), MatchVerdict.Of(final, MatchPhase._2NdExtraTime, [2, 1]));
        Assert.Equal(new(1, IsChampion: true), MatchVerdict.Of(final, MatchPhase.Penalties, [4, 5]));
        // A level score decides nothing, nor does a lead when extra time is only half over.
        Assert.Equal(default, MatchVerdict.Of(final, MatchPhase._2NdHalf, [1, 1]));
        Assert.Equal(default, MatchVerdict.Of(final, MatchPhase._1StExtraTime, [2, 1]));
        Assert.Equal(new(0), MatchVerdict.Of(third, MatchPhase._2NdHalf, [2, 1]));
    }

    [Fact]
    public void A_second_leg_is_judged_with_the_first()
    {
        using var game = new SavedGame();
        var cup = new SmallCup(MatchManagerType.FACup);
        var first = cup.Matchs[0];
        first.HomeScore = 2;
        var second = cup.Add(new Srv.MatchData { HomeId = SmallCup.Opponent, AwayId = SmallCup.User, Round = cup.MaxRound }, first);
        // The user is away here and brings 2 goals from the first leg, so losing 0-1 still leaves
        // him ahead by 2 to 1.
        Assert.Equal(new(1, IsChampion: true, LiftsTrophy: true), MatchVerdict.Of(second, MatchPhase._2NdHalf, [1, 0]));
        Assert.Null(MatchVerdict.Of(second, MatchPhase._2NdHalf, [2, 0]).Winner);
        // The first leg counts here too: 5 stands against 4 + 2, so the away side wins.
        Assert.Equal(1, MatchVerdict.Of(second, MatchPhase.Penalties, [5, 4]).Winner);
    }

    [Fact]
    public void From_anywhere_the_way_to_the_tunnel_passes_boards_and_benches()
    {
        var luck = new Rng(1);
        for (var i = 0; i < 300; i++)
        {
            var place = new Vector3(luck.Range(-56f, 56f), 0, luck.Range(-37f, 37f));
            // Every other start is one that CutPoint has moved, so both kinds of place are tried.
            if (i % 2 == 0) place = LeavePitch.CutPoint(place, new(.3f, .8f), luck);
            for (var steps = 0; place.Z > Ground.Tunnel.Z; steps++)
            {
                // Beyond z -38.5 he must keep within 4 of the middle. The limit on steps makes a
                // way that leads in circles fail instead of running for ever.
                Assert.True(steps < 1000 && (place.Z > -38.5f || MathF.Abs(place.X) < 4), $"{place}");
                place += Ground.Towards(place, LevalWalkState.WayOut(place)) * .2f;
            }
        }
    }

    [Fact]
    public void A_steered_man_gets_round_stops_on_his_target_and_stays_above_the_grass()
    {
        Loop.Reset();
        var man = new SceneObject("man").Transform;
        var steering = new Steering(man);
        var target = new Vector3(0, 0, -3);
        for (var frames = 0; !steering.Aim(target, Ground.Yaw(90), speed: 7, .1f); frames++)
        {
            Assert.InRange(frames, 0, 30);
            // The forward motion dips by .1 and yet he must end at height 0. The last argument
            // falls to 0 after 25 frames or within .3 of the target, so he has to settle without
            // further drive.
            steering.Move(man.Forward with { Y = -.1f }, Quaternion.Identity, .02f * (frames < 25 && man.Position.Z > -2.7f ? 2 : 0));
        }
        Assert.InRange(Vector3.Distance(man.Position, target), 0, .3f);
        Assert.Equal((0, Ground.Yaw(90)), (man.Position.Y, man.Rotation));

        steering.Aim(man.Position + Vector3.UnitX / 2, Quaternion.Identity, speed: 7, .1f);
        var beyond = man.Position + Vector3.UnitX / 2;
        // The target is half a unit away and the move a whole one, so he must stop on the target
        // and not overshoot it.
        steering.Move(Vector3.UnitX, Quaternion.Identity, 1);
        Assert.Equal(beyond, man.Position);
    }
}
