using EngineMessages;

namespace Game.Tests.Match.Commentary;

public sealed class NearMissTests : IDisposable
{
    private readonly SpokenMatch match = new();

    public NearMissTests() => Assets.Provide(Const.SoundRoot, static _ => new AudioClip(new short[8000], 1, 8000));

    public void Dispose() => match.Dispose();

    [Theory]
    [InlineData(true, 54, 5, GameMode.GoalKick, true)]
    [InlineData(true, -54, -7, GameMode.Corner, true)]
    [InlineData(true, 54, 20, GameMode.GoalKick, false)]
    [InlineData(true, 56, 0, GameMode.KickOff, false)]
    [InlineData(false, 54, 5, GameMode.GoalKick, false)]
    public void The_home_crowd_gasps_when_its_team_just_misses(bool homeAttacks, float x, float z, GameMode restart, bool gasps)
    {
        var misses = new NearMisses();
        match.Offensive = homeAttacks;
        misses.Follow(OpCode.ScSfxShoot, null, match);
        match.Ball.Position = new(x, 0, z);
        misses.Follow(OpCode.SNotifyOverSideEvent, new BallOverSideEvent { SetpieceMode = (int)restart }, match);
        Assert.Equal(gasps, SoundEffect.Instance.IsSoundPlaying(SoundID.sfx_almost_goal_cheer));
    }
}
