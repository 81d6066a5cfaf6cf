using EngineMessages;
using Google.Protobuf;

namespace Game.Tests.Match.Sound;

public sealed class CommentatorTests : IDisposable
{
    private static readonly StartSetPieceEvent KickOff = new() { Gamemode = GameMode.KickOff };
    private static readonly BallOverSideEvent Corner = new() { SetpieceMode = (int)GameMode.Corner };

    private readonly SpokenMatch match = new();

    public void Dispose() => match.Dispose();

    [Fact]
    public void Each_moment_has_its_words()
    {
        Expect("corner", OpCode.SNotifyOverSideEvent, Corner);
        Expect("goal_of_the_game", OpCode.ScSfxGoalScored);
        Expect("penalty", OpCode.SNotifyFoulEvent, new FoulEvent { GameMode = GameMode.Penalty });
        Expect("", OpCode.SNotifyStartSetPieceEvent, new StartSetPieceEvent { Gamemode = GameMode.Penalty });
        match.Tell(OpCode.SNotifyFoulEvent, new FoulEvent { GameMode = GameMode.FreeKick, FoulType = (int)FoulType.Red });
        match.Wait(2.1f);
        Assert.Equal("red_card", match.Spoken);
    }

    [Fact]
    public void After_a_whistle_he_breaks_off_and_tells_what_it_means()
    {
        ExpectAfterWhistle("before_kickoff", .9f, OpCode.SNotifyStartSetPieceEvent, KickOff);
        match.Tell(OpCode.ScSfxGoalScored);
        ExpectAfterWhistle("score_kickoff", .9f, OpCode.SNotifyStartSetPieceEvent, KickOff);
        ExpectAfterWhistle("whistle_1st_half", 1.3f, OpCode.ScSfxHalfTime);
        match.CurrentMatchPhase = MatchPhase._2NdHalf;
        ExpectAfterWhistle("start_second_half", .9f, OpCode.SNotifyStartSetPieceEvent, KickOff);
    }

    [Theory]
    [InlineData(MatchPhase._1StHalf, true, 3, true)]
    [InlineData(MatchPhase._2NdHalf, true, 3, false)]
    [InlineData(MatchPhase._2NdHalf, true, -3, true)]
    [InlineData(MatchPhase._1StHalf, false, 3, false)]
    [InlineData(MatchPhase.Penalties, false, 3, true)]
    public void Only_shots_in_the_half_that_is_attacked_count(MatchPhase phase, bool byUser, float x, bool counts)
    {
        (match.CurrentMatchPhase, match.Offensive, match.Ball.Position) = (phase, byUser, new(x, 0, 0));
        Expect(counts ? "game_shot" : "", OpCode.ScSfxShoot);
    }

    [Theory]
    [InlineData(2, 2, MatchPhase._2NdHalf, "end_of_match_draw_")]
    [InlineData(3, 2, MatchPhase._2NdHalf, "end_of_match_win_1")]
    [InlineData(0, 3, MatchPhase._2NdHalf, "end_of_match_win_0")]
    [InlineData(4, 0, MatchPhase._2NdHalf, "end_of_match_win_2")]
    [InlineData(6, 5, MatchPhase.Penalties, "end_of_match_win_3")]
    public void The_last_words_fit_the_score(int home, int away, MatchPhase phase, string words)
    {
        (match.Socres[0], match.Socres[1], match.CurrentMatchPhase) = (home, away, phase);
        match.Tell(OpCode.GameOver);
        match.Wait(.1f);
        // a shoot-out ends without a whistle
        if (phase != MatchPhase.Penalties)
        {
            match.Tell(OpCode.ScSfxFullTime);
            match.Wait(1);
            Assert.Equal("", match.Line);
            match.Wait(.3f);
        }
        Assert.StartsWith(words, match.Line);
    }

    [Fact]
    public void Every_third_pass_is_mentioned()
    {
        string[] words = ["short_pass", "", "", "short_pass", "", "", "short_pass"];
        foreach (var expected in words) Expect(expected, OpCode.ScSfxShortPass);
    }

    [Fact]
    public void A_line_waits_for_the_one_before_and_a_goal_takes_its_place()
    {
        match.Tell(OpCode.SNotifyOverSideEvent, Corner);
        match.Tell(OpCode.ScOffside);
        match.Tell(OpCode.SNotifyFoulEvent, new FoulEvent { GameMode = GameMode.Penalty }); // one waits already
        match.Wait(1.1f);
        Assert.Equal("offside", match.Spoken);
        match.Tell(OpCode.SNotifyOverSideEvent, Corner);
        match.Tell(OpCode.ScSfxGoalScored);
        match.Wait(1);
        Assert.Equal("goal_of_the_game", match.Spoken);
        match.Wait(1.1f);
        Assert.Equal("", match.Spoken);
    }

    [Fact]
    public void He_says_nothing_twice_within_two_minutes_and_stops_when_sounds_are_switched_off()
    {
        Dictionary<string, int> said = [];
        for (var second = 0; second < 300; second += 2)
        {
            match.Tell(OpCode.ScOffside);
            if (match.Line != "" && said.TryGetValue(match.Line, out var last)) Assert.InRange(second - last, 120, 300);
            said[match.Line] = second;
            match.Wait(2);
        }
        match.Wait(120);
        match.Tell(OpCode.ScOffside);
        Assert.Equal("offside", match.Spoken);
        SoundEffect.Instance.SoundOn = false;
        Assert.Equal("", match.Spoken);
        match.Wait(120);
        Expect("", OpCode.ScOffside);
    }

    [Fact]
    public void The_crowd_makes_room_for_his_words()
    {
        Assets.Provide(Const.SoundRoot, static _ => new AudioClip(new short[80_000], 1, 8000));
        var (crowd, kick) = (SoundEffect.Instance.Play(SoundID.sfx_home_cheer)!, SoundEffect.Instance.Play(SoundID.sfx_shoot)!);
        kick.Gain = .9f;
        match.Tell(OpCode.ScOffside);
        match.Wait(.2f);
        Assert.InRange(crowd.Gain, .2f, .5f);
        Assert.Equal(.9f, kick.Gain);
        match.Wait(1.4f);
        Assert.Equal(1, crowd.Gain);
    }

    private void ExpectAfterWhistle(string words, float seconds, OpCode code, IMessage? message = null)
    {
        match.Tell(OpCode.SNotifyOverSideEvent, Corner);
        match.Tell(code, message);
        // only what follows the whistle counts now
        match.Tell(OpCode.ScSfxShortPass);
        match.Wait(seconds - .1f);
        Assert.NotEqual(words, match.Spoken);
        match.Wait(.2f);
        Assert.Equal(words, match.Spoken);
        match.Wait(1);
        Assert.Equal("", match.Spoken);
    }

    private void Expect(string words, OpCode code, IMessage? message = null)
    {
        match.Tell(code, message);
        Assert.Equal(words, match.Spoken);
        match.Wait(1.1f);
    }
}
