using System.Numerics;
using Football;
using HV;

namespace Bench.Match;

/// <summary>What a player keeps an eye on; when any of it changes he has something to decide.</summary>
internal readonly record struct Attention(bool KeysWork, bool Attacking, bool SetPiece, Man? Controlled, bool HasBall, bool Challenged, bool InRange)
{
    private const float Challenge = 4, Range = 22;

    public static Attention Of(TestSample game, Football.Match match)
    {
        var me = match.User.Selected;
        var hasBall = me != null && (match.Owner ?? match.Holder) == me;
        return new(game.EnableInput, game.Offensive, match.Restarts.Stage == Stage.Ready, me, hasBall,
            hasBall && me!.Side.Other.Men.Any(man => !man.Off && Vector2.Distance(man.Position, me.Position) < Challenge),
            hasBall && Vector2.Distance(me!.Position, new(Pitch.HalfLength * me.Side.Direction, 0)) < Range);
    }

    /// <summary>Why he would act now, or null.</summary>
    public string? Since(Attention before) => this switch
    {
        { KeysWork: false } => null,
        { SetPiece: true, Attacking: true } when !before.SetPiece || !before.KeysWork => "my set piece",
        { SetPiece: true } when !before.SetPiece => "their set piece",
        { HasBall: true } when !before.HasBall => "I have the ball",
        { Attacking: false } when before.Attacking => "they have the ball",
        { Attacking: false } when Controlled != before.Controlled => "I am another man",
        { InRange: true } when !before.InRange => "the goal is in range",
        { Challenged: true } when !before.Challenged => "an opponent is close",
        _ => null,
    };
}
