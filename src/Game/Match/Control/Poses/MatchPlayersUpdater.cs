using System.Buffers.Binary;
using System.Runtime.InteropServices;
using EngineMessages;
using Google.Protobuf;
using Schema;

namespace HV;

/// <summary>Puts players, ball and nets where a frame has them. Between a ball out of play and the next restart the ball flies by itself.</summary>
public sealed class MatchPlayersUpdater : MatchListener, ReplayHandler
{
    private const float FrameSeconds = .01f;

    private static readonly Vector3 BelowThePitch = new(0, -10, 0);

    private readonly HashSet<PlayerBoneHolder> needSkip = [];
    private readonly WideValues positions = new(), rotations = new(), ball = new();
    private Body? _ballRigidbody;
    private Vector3 _ballVelocity;

    public static float ExtractFloat(ReadOnlySpan<byte> block, int idx) => BinaryPrimitives.ReadSingleLittleEndian(block[(idx * sizeof(float))..]);
    public static short ExtractShort(ReadOnlySpan<byte> block, int idx) => BinaryPrimitives.ReadInt16LittleEndian(block[(idx * sizeof(short))..]);
    public static byte ExtractByte(ReadOnlySpan<byte> block, int idx) => block[idx];

    public override IEnumerable<OpCode> FocusOpcode() => [OpCode.SNotifyOverSideEvent, OpCode.SNotifyPrepareSetPieceEvent, OpCode.ScSfxGoalMissed];

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        _ballRigidbody = match.Ball.Owner.Get<Body>();
        TakeOverBallWithPhysics(false);
    }

    public override void UpdateFrame(FrameDetail frame, float lerp_t, IMatch match)
    {
        Pose(match, frame.GetPlayercountBytes(), frame.GetPlayerPosBytes(), frame.GetPlayerRotationBytes(), lerp_t, lift: true);
        MoveBall(match.Ball, frame.GetBallPosRotationBytes(), lerp_t);
        MoveNets(match, frame.GetGoalNetVerticesBytes());
    }

    /// <summary>Moves everybody towards the frame that follows the one shown, by this part of the way that is left.</summary>
    public void Approach(FrameDetail next, float part, IMatch match)
    {
        var places = MemoryMarshal.Cast<float, Vector3>(next.GetPlayerPosBytes());
        var slot = 0;
        for (var team = 0; team < Math.Min(next.PlayercountLength, match.Players.GetLength(0)); team++)
            for (var i = 0; i < Math.Min(next.Playercount(team), match.StarterPlayerCount) && slot < places.Length; i++, slot++)
                if (!needSkip.Contains(match.Players[team, i])) match.Players[team, i].Transform.Approach(places[slot], part, keepHeight: true);
        var ball = next.GetBallPosRotationBytes();
        if (ball.Length >= 3 && _ballRigidbody is not { kinematic: false }) match.Ball.Approach(new Vector3(ball), part, keepHeight: false);
    }

    public void UpdateFrame(CompactFrameDetail frame, float lerp_t, IMatch match)
    {
        // nobody announces the highlights, and the match may have ended with a loose ball
        OnReplayStart();
        Span<int> counts = stackalloc int[frame.PlayercountLength];
        for (var team = 0; team < counts.Length; team++) counts[team] = frame.Playercount(team);
        Pose(match, counts, positions.Of(frame.GetPlayerPosBytes()), rotations.TurnsOf(frame.GetPlayerRotationBytes()), lerp_t, lift: false);
        MoveBall(match.Ball, ball.Of(frame.GetBallPosRotationBytes()), lerp_t);
        MoveNets(match, frame.GetGoalNetVerticesBytes());
    }

    public override void HandleMessage(OpCode code, IMessage? message, IMatch match)
    {
        var afterGoal = message is BallOverSideEvent { SetpieceMode: (int)GameMode.KickOff };
        if (!afterGoal) TakeOverBallWithPhysics(code != OpCode.SNotifyPrepareSetPieceEvent);
    }

    public override ReplayHandler GetReplayHandler() => this;

    public void OnReplayStart() => TakeOverBallWithPhysics(false);

    public void UpdateReplayFrame(FrameDetail frame, float lerp_t, IMatch match) => UpdateFrame(frame, lerp_t, match);
    public void UpdateHighlightFrame(CompactFrameDetail frame, float lerp_t, IMatch match) => UpdateFrame(frame, lerp_t, match);
    public void OnReplayEnd() { }

    /// <summary>Others move this man until all marks are taken back.</summary>
    public void MarkSkipUpdate(PlayerBoneHolder holder) => needSkip.Add(holder);

    public void ResetSkipMark() => needSkip.Clear();

    public void TakeOverBallWithPhysics(bool flag)
    {
        if (!_ballRigidbody.Alive()) return;
        _ballRigidbody.kinematic = !flag;
        _ballRigidbody.velocity = _ballVelocity;
    }

    private void Pose(IMatch match, ReadOnlySpan<int> counts, ReadOnlySpan<float> positions, ReadOnlySpan<float> rotations, float lerp_t, bool lift)
    {
        var places = MemoryMarshal.Cast<float, Vector3>(positions);
        var turns = MemoryMarshal.Cast<float, Quaternion>(rotations);
        var bones = Rig.Bones.Count;
        // a frame without its players leaves them as they are
        if (turns.Length < places.Length * bones) return;

        var next = 0;
        for (var team = 0; team < Math.Min(counts.Length, match.Players.GetLength(0)); team++)
            for (var i = 0; i < match.StarterPlayerCount; i++)
            {
                var holder = match.Players[team, i];
                var slot = i < counts[team] && next < places.Length ? next++ : -1;
                if (needSkip.Contains(holder)) continue;
                if (slot < 0)
                {
                    holder.ApplyPositionOffset(BelowThePitch, lerp_t);
                    continue;
                }
                holder.Pose(turns.Slice(slot * bones, bones), places[slot], lerp_t);
                if (lift) holder.EnsureOnTheGround();
            }
    }

    private void MoveBall(Transform ball, ReadOnlySpan<float> values, float lerp_t)
    {
        if (values.Length < 7 || _ballRigidbody is { kinematic: false }) return;
        var target = new Vector3(values).ToScene();
        var step = (target - ball.LocalPosition) * Math.Clamp(lerp_t, 0, 1);
        _ballVelocity = values.Length >= 10 ? new Vector3(values[7..]).ToScene() : step / FrameSeconds;
        ball.LocalPosition += step;
        var turn = new Quaternion(values[3], values[4], values[5], values[6]).ToScene();
        ball.LocalRotation = Quaternion.Lerp(ball.LocalRotation, turn, Math.Clamp(lerp_t, 0, 1));
    }

    private static void MoveNets(IMatch match, ReadOnlySpan<float> vertices)
    {
        if (vertices.Length == 0 || match.GoalNets is not [var left, var right]) return;
        var half = vertices.Length / 2;
        left.UpdateVertices(vertices[..half]);
        right.UpdateVertices(vertices[half..]);
    }
}
