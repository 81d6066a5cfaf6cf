using EngineMessages;
using Google.Protobuf;

namespace HV;

/// <summary>Kicks, whistles and the crowd.</summary>
public sealed class MatchSoundHandler : MatchListener
{
    private const float HearingDistance = 100, TouchDistance = 1.5f;

    // the microphones beside the pitch are nearer than the camera
    private const float Closeness = 1.5f;

    private readonly CrowdReaction cheer = new(SoundID.sfx_home_cheer), boos = new(SoundID.sfx_away_disgruntled_boos);
    private PlaySoundHelper? player;
    private AudioSource? audioSource;
    private Vector3 lastTouch;

    public override IEnumerable<OpCode> FocusOpcode() =>
        [.. MatchSounds.keyValuePairs.Concat(MatchSounds.sound2D).Select(static entry => entry.value), OpCode.MatchScoreChanged, OpCode.SNotifyOverSideEvent];

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        player = peripherals.playSoundHelper;
        audioSource = new SceneObject("MatchSoundSource", match.Ball.Owner).Add<AudioSource>();
        (audioSource.spatial, audioSource.maxDistance) = (1, HearingDistance);
    }

    public override void HandleMessage(OpCode code, IMessage? message, IMatch match)
    {
        foreach (var near in MatchSounds.keyValuePairs)
            if (near.value == code && (code != OpCode.ScSfxDribble || BallWentOn(match.Ball.Position)))
                Vary(player?.Play(near.key.RandomGet()!, false, false, audioSource), Closeness);
        foreach (var far in MatchSounds.sound2D)
            if (far.value == code && CheckConditions(message)) Vary(player?.Play(far.key.RandomGet()!, false, false, null), 1);
        switch (code)
        {
            case OpCode.MatchScoreChanged:
                SoundEffect.Instance.Play(match.LastScoreTeamid == 0 ? SoundID.GoalCheer : SoundID.sfx_away_goal_boos);
                break;
            case OpCode.SNotifyOverSideEvent or OpCode.SNotifyStartSetPieceEvent:
                StopHomeOfensivaSound();
                StopAwayOfensivaSound();
                break;
            case OpCode.ScSfxFullTime: SoundEffect.Instance.Play(Farewell(match.Socres[0] - match.Socres[1])); break;
        }
    }

    public override void OnUpdate(IMatch match)
    {
        if (Camera.Main is { } camera) player?.UpdateSoundListenerPos(camera.Transform.Position);
        if (match.CurrentMatchPhase == MatchPhase.Penalties || CameraSetting.Instance is { CurrentGameMode: not GameMode.Normal }) return;
        var homeAttacks = match.Offensive == (match.UserTeamId == 0);
        var side = PressedSide(match.Ball.Position) * MathF.Sign(match.HomeGoalNet);
        cheer.Step(homeAttacks, side > 0);
        boos.Step(!homeAttacks, side < 0);
    }

    public override void OnMatchDestroy(IMatch match)
    {
        player?.UpdateSoundListenerPos(Vector3.Zero);
        SoundEffect.Instance.StopSounds();
    }

    /// <summary>Of all restarts only kick-offs and penalties wait for the whistle.</summary>
    private static bool CheckConditions(IMessage? message) => message is not StartSetPieceEvent { Gamemode: not (GameMode.KickOff or GameMode.Penalty) };

    private void StopHomeOfensivaSound() => cheer.Stop();
    private void StopAwayOfensivaSound() => boos.Stop();

    /// <summary>A man who stands with the ball touches it four times a second, which would rattle.</summary>
    private bool BallWentOn(Vector3 ball)
    {
        if (Vector3.DistanceSquared(ball, lastTouch) < TouchDistance * TouchDistance) return false;
        lastTouch = ball;
        return true;
    }

    /// <summary>No two kicks sound the same, nor two whistles.</summary>
    private static void Vary(AudioSource? source, float loudness)
    {
        if (source is null) return;
        source.pitch = Rng.Shared.Range(.97f, 1.03f);
        source.Gain = loudness * Rng.Shared.Range(.84f, 1.19f);
    }

    /// <summary>The sign of x when a low ball is in the last part of the pitch, else 0.</summary>
    internal static int PressedSide(Vector3 ball) =>
        MathF.Abs(ball.X) is >= 28.5f and < 55 && MathF.Abs(ball.Z) < 33.5f && ball.Y < 2 ? MathF.Sign(ball.X) : 0;

    /// <summary>How the crowd takes the final score, seen from the home team.</summary>
    private static SoundID Farewell(int lead) => lead switch
    {
        > 0 => SoundID.sfx_win_game_cheer,
        >= -1 => SoundID.sfx_game_applause,
        _ => SoundID.sfx_away_win_game_boos,
    };
}
