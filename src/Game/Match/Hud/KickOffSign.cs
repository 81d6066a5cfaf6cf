using EngineMessages;
using Google.Protobuf;

namespace HV;

/// <summary>The match stands still until the user kicks off. A ring around the button on the screen tells who plays with the mouse.</summary>
public sealed class KickOffSign : MatchListener
{
    public SceneObject sign = null!;

    public override IEnumerable<OpCode> FocusOpcode() => [OpCode.SNotifyPrepareSetPieceEvent, OpCode.SNotifyStartSetPieceEvent];

    public override void HandleMessage(OpCode code, IMessage? message, IMatch match) =>
        sign.SetActive(message is PrepareSetPieceEvent { Gamemode: GameMode.KickOff } kick && kick.Teamid == match.UserTeamId);
}
