/*
 * Announces the man whom the user will control next. Designate gets his team and id from
 * HandleMessage: before the kick-off it shows his name after a short delay, later it raises a flag
 * that LateUpdate keeps above him. The flag goes when ShowControlled meets the same id, or when
 * the camera switches to anything but NORMAL.
 */
namespace HV;

public sealed partial class UIPlayerInfo
{
    private const float NameDelay = .1f;

    /// <summary>
    /// It is -1 while nobody is announced; ShowControlled compares it with the controlled man's id.
    /// </summary>
    private int preSwitchId = -1;
    private PlayerBoneHolder? preSwitchPlayer;

    protected override void LateUpdate()
    {
        KeepNamesInPlace();
        if (preSwitchPlayer.Alive() && preSwitchFlag.ActiveSelf) FollowPlayer(preSwitchFlag, preSwitchPlayer.Transform.Position + Vector3.UnitY * NameHeight);
    }

    /// <summary>The engine tells whom the user will control next.</summary>
    private void Designate(int team, int id)
    {
        if (!preSwitchFlag.Parent!.Active)
        {
            HidePreSwitchFlag();
            PlayerName.SetActive(false);
            PlayerName2.SetActive(false);
            return;
        }
        if (team != match.UserTeamId || match.getPlayerById(id) is not { playerBoneHolder: { } model } man) return;
        if (beforeKickOff)
        {
            HidePreSwitchFlag();
            Run(MonoHelper.delayAction(NameDelay, () => Introduce(man)));
            return;
        }
        ShowPreSwitchFlag(id, model);
    }

    private void Introduce(InGamePlayer man)
    {
        // His model may have gone during the delay, so it is looked up again.
        if (man.playerBoneHolder is not { } model) return;
        ShowName(man);
        FollowPlayer(PlayerName, model.Transform.Position + Vector3.UnitY * NameHeight);
    }

    private void ShowPreSwitchFlag(int id, PlayerBoneHolder model)
    {
        (preSwitchId, preSwitchPlayer) = (id, model);
        preSwitchFlag.SetActive(true);
    }

    private void HidePreSwitchFlag()
    {
        (preSwitchId, preSwitchPlayer) = (-1, null);
        preSwitchFlag.SetActive(false);
    }
}
