using static HV.CupRules;

namespace Support.Competitions;

/// <summary>Cups after small tables, for rules that no shipped cup uses.</summary>
internal static class SmallEdition
{
    public static List<TeamsProto> Nations => TeamDataManager.AllProtos.FindAll(static team => team.id is > 10_000 and < 11_000 && !team.IsFemale);

    public static FACupGroupsData Edition(
        int groups, int size, string steps, string final = "oneMatch", int target = 0, string draw = "Fixed", string extras = "")
    {
        var thirdPlace = extras.Contains("third") ? "1" : "0";
        var apart = extras.Contains("apart") ? "FirstRoundCircumvention" : "NonCircumvention";
        List<string> rules =
        [
            "small", $"{groups}", "", "single", thirdPlace, steps, final, "1", "", "small", "Point,GD",
            apart, draw, "TopTwo", "", "", $"{target}", "National",
        ];
        var lists = Nations.Take(groups * size).Chunk(size).Select(static group => string.Join(',', group.Select(static team => team.TeamName.StrKey)));
        List<string> edition = ["1", "small", "small", .. lists, .. Enumerable.Repeat("", 9 - groups)];
        return FACupGroupsData.Deserialization(edition, Deserialization(rules, LoadTeams: false));
    }

    public static FACup Begin(FACupGroupsData edition)
    {
        var file = LocalArchivesManager.CreateNationalArchive("small");
        var cup = new FACup(1, file);
        cup.Initialize(file.data, edition, file.PlayerManager, file.TeamDataManager);
        cup.CreateNewCup();
        cup.ArrangeUserTeam(edition[0][0]);
        return cup;
    }
}
