using HV;
using Schema.Rules;
using Support.Kits;

namespace Bench.Looks;

/// <summary>Lets every team meet all others that it can, and counts who could be taken for whom.</summary>
internal static class KitPairs
{
    private const int Named = 20;

    private static readonly (string What, Func<KitMeeting, bool> IsSo)[] Questions =
    [
        ("both sides share two colours", static match => match.SharesTwoColours),
        ("shirts alike", static match => match.HasShirtsAlike),
        ("shirts alike from one side", static match => match.HasSideAlike),
        ("shorts and socks alike", static match => match.HasShortsAndSocksAlike),
        ("keepers alike", static match => match.HasKeepersAlike),
        ("a keeper like a field player", static match => match.HasKeeperLikeOthers),
        ("officials like a team", static match => match.HasOfficialsLikeTeam),
        ("officials like a keeper", static match => match.HasOfficialsLikeKeeper),
    ];

    public static void Report()
    {
        Log.Filter = LogLevel.Error;
        using var host = TestHost.Headless();
        PlayerSetting.Savepath = Path.Combine(Device.DataFolder, "save");
        new SceneObject("settings").Add<PlayerSetting>();
        GameData.Load(true);
        TeamAvatarHelper.Load();
        foreach (var (name, teams) in KitMeetings.Groups())
        {
            var matches = KitMeetings.Among(teams).ToArray();
            Console.WriteLine($"{name}: {matches.Length} matches of {teams.Length} teams");
            foreach (var (what, isSo) in Questions) Console.WriteLine($"{matches.Count(isSo),8} {what}");
            foreach (var match in matches.Where(static match => match.SharesTwoColours).Take(Named))
                Console.WriteLine($"         {NameOf(match.Home)} against {NameOf(match.Away)}");
        }
    }

    private static string NameOf(WornKit kit) =>
        $"{TeamDataManager.AllProtos.First(team => team.id == KitIds.Team(kit.Id)).TeamName.Value} in kit {kit.Id}";
}
