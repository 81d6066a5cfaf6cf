using System.Globalization;

namespace HV;

/// <summary>Shows an account's balance and counts to the new one when it changes.</summary>
public sealed class GUICoinNumber : Component
{
    private const float CountSeconds = .5f, RestSeconds = .1f;

    /// <summary>Holds plain digits, from which a count starts. Sparks fly at its first child.</summary>
    public Label Text = null!;

    private FinancialManager? financialManager;
    private bool enableAnimation = true;
    private Action? OnAnimationFinish;

    /// <summary>Where the running count ends.</summary>
    private int? goal;

    public void Fill(FinancialManager financialManager)
    {
        Unsubscribe();
        this.financialManager = financialManager;
        UpdateText(financialManager.GetCurrentCoinNumber());
        financialManager.OnCoinNumChange += UpdateTextAndDoAnimation;
    }

    public void EnableAnimation() => enableAnimation = true;

    /// <summary>While it is seen, it then follows no change; its owner sets the number.</summary>
    public void DisableAnimaiton() => enableAnimation = false;

    /// <param name="onAnimationFinish">Called at the end of this and of every later count.</param>
    public void SetCoinNumber(int count, bool useAnim, Action? onAnimationFinish = null)
    {
        if (!useAnim)
        {
            UpdateText(count);
            return;
        }
        OnAnimationFinish = onAnimationFinish;
        UpdateTextAndDoAnimation(count, 0, 0);
    }

    public void UpdateText(int count) => Text.text = count.ToString(CultureInfo.InvariantCulture);

    public void UpdateTextAndDoAnimation(int count, int increment, int reason)
    {
        if (!Owner.Active)
        {
            Finish(count);
            return;
        }
        if (!enableAnimation) return;
        StopRoutines();
        goal = count;
        Run(NumTextAnimation(count));
        Sparkle();
        SoundEffect.Instance.Play(SoundID.sfx_coin);
    }

    /// <summary>A count that is hidden half way ends at once: somebody may wait for it.</summary>
    protected override void OnDisable()
    {
        if (goal is { } count) Finish(count);
    }

    protected override void OnDestroy() => Unsubscribe();

    private void Unsubscribe()
    {
        if (financialManager != null) financialManager.OnCoinNumChange -= UpdateTextAndDoAnimation;
    }

    private IEnumerator NumTextAnimation(int targetNum)
    {
        var start = IntUS.Parse(Text.text);
        for (var time = 0f; time < CountSeconds + RestSeconds; time += Clock.Unscaled)
        {
            UpdateText((int)double.Lerp(start, targetNum, Math.Min(time / CountSeconds, 1)));
            yield return null;
        }
        Effects.Instance.Stop(EffectID.Ani_coin);
        Finish(targetNum);
    }

    private void Finish(int count)
    {
        goal = null;
        UpdateText(count);
        OnAnimationFinish?.Invoke();
    }

    private void Sparkle()
    {
        if (Text.Owner.Children is not [var place, ..]) return;
        if (Effects.Instance.Play(EffectID.Ani_coin, place.Transform.Position, 1, Quaternion.Identity, loop: false) is not { } sparks) return;
        sparks.SetParent(place);
        sparks.Layer = place.Layer;
        sparks.Transform.LocalPosition = Vector3.Zero;
        sparks.Transform.LocalScale = Vector3.One;
    }
}
