namespace HV;

/// <summary>What stands for a league or a cup in windows.</summary>
internal static class CompetitionLook
{
    public const int LeagueColor = 0, LocalCupColor = 1, OtherColor = 2;

    public static int ColorOf(IMatchManager competition) => (competition as FACup)?.CupProto.rules.detailType switch
    {
        null => LeagueColor,
        CupRules.DetailType.LeagueCup or CupRules.DetailType.LeagueSuperCup => LocalCupColor,
        _ => OtherColor,
    };

    public static string TrophyOf(IMatchManager competition) =>
        competition is FACup cup ? cup.CupProto.rules.cupTexture : ((League)competition).leagueProto.CupTexture;

    public static EditableSpirit LogoOf(IMatchManager competition) =>
        competition is FACup cup ? cup.CupProto.rules.icon : ((League)competition).leagueProto.flag;

    /// <summary>A name that the user has given stands as he wrote it.</summary>
    public static string TextOf(EditableName name) => name.isCustomName ? name.Value : StringLoader.Instance.GetString(name.Value);

    public static string GroupName(int group) => StringLoader.Instance.GetString($"group_name_{group}");

    public static void ShowLogo(Image image, EditableSpirit logo) => logo.MakeImage(sprite =>
    {
        if (image.Alive()) image.sprite = sprite;
    });

    /// <summary>Lets a team's colour shine into a gradient from white to nothing.</summary>
    public static void ShowColour(CutRect ground, TeamsData team, float strength) => ground.color = SideColour.Of(team.HomeJersey).Faded(strength);
}
