/*
 * Keeps one pending offer in SwitchAction, where null means that nothing is on offer. Show stores
 * it and fades the cards in; Update then counts the time down. Accepting and running out of time
 * both go through End, which clears the offer and fades out.
 */
namespace HV;

/// <summary>Proposes a substitution for ten seconds. The mouse, Enter or the gamepad's back button accepts it.</summary>
public sealed class GUIAutoSwitchPlayerTip : Component
{
    private const float Seconds = 10, FadeSeconds = .2f;

    /// <summary>The cards of who leaves and who enters, each with "pos", "name" and "stamina".</summary>
    public SceneObject Out = null!, In = null!;

    public Button btn = null!;
    public Gauge progressBar = null!;
    public CanvasGroup group = null!;

    private Action? SwitchAction;
    private float value;

    public bool Working => Owner.ActiveSelf;

    public void Show(InGamePlayer leaving, InGamePlayer entering, Action switchAction)
    {
        (SwitchAction, value) = (switchAction, 0);
        Fill(Out, leaving, leaving);
        // The entering player's card shows the leaving player's position, since that is the place
        // he would take.
        Fill(In, entering, leaving);
        Owner.SetActive(true);
        group.alpha = 0;
        group.FadeTo(1, FadeSeconds);
    }

    protected override void Awake() => btn.onClick.Add(Accept);

    protected override void Update()
    {
        if (SwitchAction == null) return;
        if (Focus.Blocked && (Input.KeyDown(Keys.Enter) || Input.KeyDown(Keys.PadBack)))
        {
            Accept();
            return;
        }
        // Runs from 0 to 1 and is capped there, so the test for exactly 1 holds: after 2.5 seconds
        // it is .25 and the bar stands at .75.
        value = MathF.Min(1, value + Clock.Delta / Seconds);
        progressBar.value = 1 - value;
        if (value == 1) End();
    }

    private void Accept()
    {
        // Read before End, which sets the field to null. A second click during the fade finds null
        // and does nothing.
        var action = SwitchAction;
        End();
        action?.Invoke();
    }

    private void End()
    {
        if (SwitchAction == null) return;
        SwitchAction = null;
        // The object stays active until the fade is done, so Working is still true meanwhile.
        group.FadeTo(0, FadeSeconds).OnDone(() => Owner.SetActive(false));
    }

    /// <param name="place">Whose position is told.</param>
    private static void Fill(SceneObject card, InGamePlayer player, InGamePlayer place)
    {
        card.Find("name")!.Get<Label>()!.text = player.clubPlayer.RealName;
        GUIPlayer.UpdatePositionUI(place.clubPlayer, card.Find("pos")!, isStarter: false);
        GUIPlayer.UpdateStaminaBar(player, card.Find("stamina")!.Get<Slider>()!);
    }
}
