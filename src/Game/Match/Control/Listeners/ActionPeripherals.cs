namespace HV;

/// <summary>The services that a match really uses.</summary>
public sealed class ActionPeripherals : Peripherals
{
    public override PlaySoundHelper playSoundHelper => SoundEffect.Instance;
}
