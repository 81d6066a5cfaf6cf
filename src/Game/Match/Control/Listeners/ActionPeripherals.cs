/*
 * Replaces the silent defaults of Peripherals: sounds come from the shared SoundEffect, and the
 * officials are dressed with regard to both teams' jerseys.
 */
namespace HV;

/// <summary>The services that a match really uses.</summary>
public sealed class ActionPeripherals : Peripherals
{
    public override PlaySoundHelper playSoundHelper => SoundEffect.Instance;

    public override void ApplyOfficials(PlayerBoneHolder[] officials)
    {
        var match = TestSample.matchData!;
        TeamAvatarHelper.ApplyOfficials(officials, match.HomeJersey, match.AwayJersey);
    }
}
