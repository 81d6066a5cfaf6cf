namespace HV;

public partial class GUIPlayer
{
    private const float Tired = .3f, FillSeconds = .8f;

    private static readonly Color Fresh = new(.125f, .704f, .105f), Weak = new(.8f, .08f, .31f);

    public static void UpdateStaminaBar(ClubPlayer player, Slider staminaBar, bool isStarter) => ShowStamina(staminaBar, StaminaLeft(player));
    public static void UpdateStaminaBar(InGamePlayer player, Slider staminaBar) => ShowStamina(staminaBar, StaminaLeft(player));

    /// <param name="value">The share of his stamina that is left.</param>
    public static void updateStaminaBarColor(Slider staminaBar, float value)
    {
        if (staminaBar.fill?.Owner.Get<Image>() is { } fill) fill.color = value >= Tired ? Fresh : Weak;
    }

    /// <summary>Lets the bar run to his present stamina.</summary>
    public void DoStaminaAnimation(ClubPlayer player) => RunStamina(StaminaLeft(player));
    public void DoStaminaAnimation(InGamePlayer player) => RunStamina(StaminaLeft(player));

    /// <summary>Lets the sign of his form pop up after a boost.</summary>
    public void DoStateAnimation()
    {
        var place = stateIcon.Owner.Transform;
        // a second boost must not take a half-grown sign for its real size
        Tween.Of(place).Kill(complete: true);
        var size = place.LocalScale;
        place.LocalScale = Vector3.Zero;
        Tween.Sequence()
            .Append(place.ScaleTo(size * 1.8f, .8f).Ease(Ease.OutBack))
            .Wait(.5f)
            .Append(place.ScaleTo(size, .2f).Ease(Ease.OutBack));
    }

    private static float StaminaLeft(ClubPlayer player) => (float)player.currentStamina / Math.Max(player.stamina, 1);
    private static float StaminaLeft(InGamePlayer player) => 1 - player.ingameFatigues;

    private static void ShowStamina(Slider bar, float value)
    {
        // a bar to look at, not greyed as a locked control would be
        (bar.interactable, bar.backdrop) = (false, true);
        bar.value = value;
        updateStaminaBarColor(bar, value);
    }

    private void RunStamina(float value) =>
        Tween.To(share => staminaBar.value = share, staminaBar.value, value, FillSeconds).Ease(Ease.OutFlash).Bind(staminaBar)
            .OnDone(() => updateStaminaBarColor(staminaBar, value));
}
