namespace HV;

public partial class PlayerRender
{
    private const float EnergySeconds = 8;

    public SceneObject? energyEffect { get; set; }

    /// <summary>Shows for some seconds that he got new strength.</summary>
    public void ShowEnergyEffct()
    {
        energyEffect ??= MakeEnergy();
        if (energyEffect == null) return;
        energyEffect.SetActive(true);
        Effects.PlayEffectWithChilds(energyEffect.Transform);
        Run(MonoHelper.delayAction(EnergySeconds, () => energyEffect.SetActive(false)));
    }

    /// <summary>Whoever is hidden meanwhile comes back without it: what would end it ends with his activity.</summary>
    protected override void OnDisable() => energyEffect?.SetActive(false);

    private SceneObject? MakeEnergy()
    {
        var effect = Effects.Instance.GetEffectObj(EffectID.Energy)?.Clone(Owner);
        if (effect == null) return null;
        (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (new(0, 1.9f, 0), new(1.5f));
        return effect;
    }
}
