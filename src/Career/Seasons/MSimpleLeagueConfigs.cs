namespace HV;

/// <summary>The tables of the club careers.</summary>
public static class MSimpleLeagueConfigs
{
    public const string LeagueVariantPath1_0 = "gamedata/ClubMode/League_variant.csv";
}
