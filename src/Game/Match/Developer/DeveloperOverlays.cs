namespace HV;

/// <summary>Gives a match its aids for developers, in developer mode only.</summary>
public sealed class DeveloperOverlays : MatchListener
{
    /// <summary>Tells about the player under the pointer.</summary>
    public SceneObject debugHint = null!;

    public override IEnumerable<OpCode>? FocusOpcode() => null;

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        if (!PlayerSetting.Cheated) return;
        var controller = match.transform.Owner;
        controller.Add<DebugOffsideLine>();
        controller.Add<DebugDeltaTime>();
        controller.Add<DebugPass>();
        controller.Add<DebugPositions>();
        foreach (var model in match.Players)
        {
            var info = model.Owner.Add<PlayerDebugInfoProp>();
            info.Hint = debugHint;
            info.Text = model.Owner.Name;
        }
    }
}
