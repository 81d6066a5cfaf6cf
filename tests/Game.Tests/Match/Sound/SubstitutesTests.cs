using EngineMessages;

namespace Game.Tests.Match.Sound;

public sealed class SubstitutesTests : IDisposable
{
    private readonly SpokenMatch match = new();

    public SubstitutesTests() => Assets.Provide(Const.SoundRoot, static _ => new AudioClip(new short[8000], 1, 8000));

    public void Dispose() => match.Dispose();

    [Theory]
    [InlineData(false, SoundID.sfx_game_applause, 0)]
    [InlineData(true, SoundID.sfx_away_foul_boos, 1)]
    [InlineData(true, SoundID.sfx_game_applause, 1, 0)]
    [InlineData(false, SoundID.sfx_away_foul_boos, 1, 0)]
    public void The_home_crowd_takes_sides_when_men_are_changed(bool userIsHome, SoundID sound, params int[] teams)
    {
        Substitutes.Greet([.. teams.Select(static team => new SwtichPlayer { TeamId = team })], userIsHome);
        Assert.True(SoundEffect.Instance.IsSoundPlaying(sound));
    }
}
