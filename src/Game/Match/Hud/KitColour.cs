namespace HV;

/// <summary>Gives its image the shirt colour of a team of the running match.</summary>
public sealed class KitColour : Component
{
    public bool away;

    public static Color Of(CupMatchBase match, bool away) => TeamAvatarHelper.GetTeamCoatShortColor(away ? match.AwayJersey : match.HomeJersey).Coat;

    protected override void Start() => Get<Image>()!.color = Of(Owner.GetInParents<TestSample>()!.Fixture, away);
}
