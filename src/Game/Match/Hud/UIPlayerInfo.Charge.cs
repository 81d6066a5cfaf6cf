namespace HV;

public sealed partial class UIPlayerInfo
{
    private const float FrameSeconds = .01f, SeenAfterwards = .2f, Middle = .33f;

    private static readonly Color start = new(0, .9f, .086f), mid = new(.913f, 1, .18f), end = new(.898f, 0, 0);

    /// <summary>The frame in which a pass or shot button went down; 0 for none.</summary>
    private int btnPressFrame;

    private float maxPressTime = 1, hideAt;
    private InGamePlayer? currentPlayer;

    /// <summary>Seconds until a shot is at full strength.</summary>
    public static float ShootChargeMaxTime { get; set; } = 1;
    public static float PassChargeMaxTime { get; set; } = 1;

    /// <summary>The bar grows while the button is held and is seen for a moment after that.</summary>
    private void UpdateCharge(InGamePlayer? man)
    {
        // who loses the ball with the button down has nothing left to kick
        if (man == null || !match.Offensive) btnPressFrame = 0;
        if (btnPressFrame != 0 && currentPlayer != null && currentPlayer != man)
        {
            // the ball is with another man: this charge is over
            (btnPressFrame, hideAt) = (0, 0);
        }
        if (btnPressFrame != 0)
        {
            currentPlayer = man;
            DelayHideEnergyBar();
            ShowCharge(MathF.Min((lastUpdateFrameCount - btnPressFrame) * FrameSeconds / maxPressTime, 1));
        }
        else
        {
            currentPlayer = null;
        }
        // set pieces go to the mark, however long a button is held
        var seen = playerPos != null && Clock.Now < hideAt && !AimsSetPiece;
        energyBar.Owner.SetActive(seen);
        if (seen) FollowPlayer(energyBar.Owner, playerPos!.Value);
    }

    private void DelayHideEnergyBar() => hideAt = Clock.Now + SeenAfterwards;

    private void ShowCharge(float value)
    {
        energyBar.value = value;
        var colour = value < Middle ? Color.Lerp(start, mid, value / Middle) : Color.Lerp(mid, end, (value - Middle) / (1 - Middle));
        energyBar.fill.Owner.Get<Image>()!.color = colour;
    }
}
