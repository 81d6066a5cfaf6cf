namespace HV;

/// <summary>One of a player's six groups: its value, and a bar that runs from where he was towards the next point.</summary>
public sealed class GrowthRow : Component
{
    private const float animationTime = .5f;

    /// <summary>Taken off before rounding, so that a bar that isn't full never reads 100 %.</summary>
    private const float HalfPercent = .005f;

    public StringID name = null!;
    public Label value = null!, rating = null!;
    public Image normal = null!, growth = null!, recession = null!;
    public SceneObject up = null!, down = null!;

    /// <param name="now">The group as it is stored, with the way to the next point as its fraction.</param>
    /// <param name="gain">In points; negative for a loss.</param>
    public void UpdatePlayerInfo(string label, float now, float gain, float before)
    {
        var shown = Player.GetUIAbilityValue((int)now);
        var change = shown - Player.GetUIAbilityValue((int)before);
        var progress = now - (int)now;
        var rose = gain > 0 && change > 0;
        var fell = gain < 0 && change < 0;
        name.SetString(label);
        AbilityGroups.Write(rating, shown);
        growth.Owner.SetActive(gain > 0);
        recession.Owner.SetActive(gain < 0);
        up.SetActive(rose);
        down.SetActive(fell);
        Animate(gain > 0 ? growth : normal, from: rose ? 0 : fell ? 1 : progress - gain, progress);
    }

    private void Animate(Image bar, float from, float to)
    {
        void Show(float share)
        {
            bar.fillAmount = Math.Clamp(share, 0, 1);
            var percent = MathF.Round(100 * (bar.fillAmount - HalfPercent), MidpointRounding.AwayFromZero);
            value.text = StringLoader.Instance.Percent(Math.Max((int)percent, 0));
        }

        Tween.Of(this).Kill();
        normal.fillAmount = growth.fillAmount = recession.fillAmount = Math.Clamp(from, 0, 1);
        Show(from);
        Tween.To(Show, from, to, animationTime).Ease(Ease.OutQuad).Bind(this);
    }
}
