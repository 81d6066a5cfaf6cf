using System.Numerics;
using HV;
using Schema.Rules;

namespace Bench.Looks;

/// <summary>Lets random clubs and countries meet and counts who could be taken for whom.</summary>
internal static class KitPairs
{
    private const int Matches = 2000;

    /// <summary>Kits that look less different than this are taken for each other; with less than the second they are one colour.</summary>
    private const float Clear = 15, OneColour = 10;

    public static void Report()
    {
        Log.Filter = LogLevel.Error;
        using var host = TestHost.Headless();
        PlayerSetting.Savepath = Path.Combine(Device.DataFolder, "save");
        new SceneObject("settings").Add<PlayerSetting>();
        GameData.Load(true);
        TeamAvatarHelper.Load();
        // men never meet women, nor clubs countries
        var leagues = TeamDataManager.AllProtos.Where(static team => team.id >= 10000 && team.OriginalPlayers.Count > 0)
            .Select(static team => team.id).ToLookup(static id => id / (id < 20000 ? 100 : 10000));
        var teams = leagues.Where(static group => group.Count() > 1).SelectMany(static group => group).ToArray();
        var dice = new Random(7);
        int alike = 0, oneSide = 0, keepers = 0, keeperAndField = 0, official = 0, officialAndKeeper = 0;
        for (var i = 0; i < Matches; i++)
        {
            var first = teams[dice.Next(teams.Length)];
            var rivals = leagues[first / (first < 20000 ? 100 : 10000)].Where(id => id != first).ToArray();
            var second = rivals[dice.Next(rivals.Length)];
            var (home, away) = TeamAvatarHelper.FixTeamMyOppClothColor([first, first + 1000], [second + 1000, second]);
            var (mine, theirs) = (Worn(home, keeper: false), Worn(away, keeper: false));
            var (myKeeper, theirKeeper) = (Worn(home, keeper: true).Mixed, Worn(away, keeper: true).Mixed);
            var seen = (Contrast(mine.Mixed, theirs.Mixed) + Contrast(mine.Sides[0], theirs.Sides[0])) / 2;
            if (seen < Clear)
                alike++;
            if (mine.Sides.Min(a => theirs.Sides.Min(b => Contrast(a, b))) < OneColour) oneSide++;
            if (Contrast(myKeeper, theirKeeper) < Clear) keepers++;
            if (new[] { myKeeper, theirKeeper }.Min(k => MathF.Min(Contrast(k, mine.Mixed), Contrast(k, theirs.Mixed))) < OneColour)
                keeperAndField++;
            var coat = TeamAvatarHelper.RefereeUniformColor[TeamAvatarHelper.FixOfficialCoat(
                TeamAvatarHelper.GetTeamCoatShortColor(home).Coat, TeamAvatarHelper.GetTeamCoatShortColor(away).Coat)];
            if (MathF.Min(Contrast(coat, mine.Mixed), Contrast(coat, theirs.Mixed)) < Clear)
                official++;
            if (MathF.Min(Contrast(coat, myKeeper), Contrast(coat, theirKeeper)) < Clear) officialAndKeeper++;
        }
        Console.WriteLine($"of {Matches} matches: shirts alike in {alike}, from one side in {oneSide}; keepers alike in {keepers}, " +
            $"a keeper like a field player in {keeperAndField}; officials like a team in {official}, like a keeper in {officialAndKeeper}");
    }

    private static (Color Mixed, Color[] Sides) Worn(int kit, bool keeper)
    {
        var coat = TeamAvatartConfigChache.GetTeamAvatarConfig(kit)[keeper ? 0 : 1][1].Split('|');
        var (first, second) = (TeamAvatarHelper.StringToColor(coat[1]), TeamAvatarHelper.StringToColor(coat[2]));
        var number = int.Parse(coat[0]["jersey_up_white".Length..]);
        return (Color.Lerp(first, second, KitView.ShareOf(number)), number is 4 or 11 ? [first, second] : [first]);
    }

    private static float Contrast(Color a, Color b) => SeenColour.Contrast(new Vector3(a.R, a.G, a.B), new Vector3(b.R, b.G, b.B));
}
