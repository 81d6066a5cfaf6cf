namespace HV;

/// <summary>Signs a player and then presents him.</summary>
public sealed class Win_SignPlayer : TransferDialog
{
    public override void OnClose()
    {
        base.OnClose();
        if (Transferred != null) ViewManager.Instance.OpenWindow(WindowID.Win_GainPlayerTip, parameter: Transferred);
    }
}
