namespace HV;

/// <summary>Gives its image the shirt colour of a team of the running match.</summary>
public sealed class KitColour : Component
{
    public bool away;

    protected override void Start()
    {
        var match = TestSample.matchData!;
        Get<Image>()!.color = TeamAvatarHelper.GetTeamCoatShortColor(away ? match.AwayJersey : match.HomeJersey).Coat;
    }
}
