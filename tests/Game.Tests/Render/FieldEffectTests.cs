namespace Game.Tests.Render;

public sealed class FieldEffectTests
{
    [Fact]
    public void An_effect_is_kept_and_starts_anew()
    {
        using var host = TestHost.Headless();
        Template.Use(typeof(Effects).Assembly);
        Effects.Instance.Stop(EffectID.Ani_coin);
        var first = Effects.Instance.Play(EffectID.Ani_coin, Vector3.One, 1, Quaternion.Identity, false)!;
        host.Run(10);
        Assert.True(first.Active && first.Get<ParticleSystem>()!.Time > 0);
        Assert.Same(first, Effects.Instance.Play(EffectID.Ani_coin, Vector3.One, 1, Quaternion.Identity, false));
        Assert.Equal(0, first.Get<ParticleSystem>()!.Time);
        Effects.Instance.Stop(EffectID.Ani_coin);
        Assert.False(first.Active);

        Effects.Instance.Clear();
        host.Run(1);
        Assert.False(first.Alive());
        Assert.True(Effects.Instance.GetEffectObj(EffectID.Ani_coin).Alive());
    }
}
