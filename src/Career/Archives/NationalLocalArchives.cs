using Google.Protobuf;
using Srv;

namespace HV;

/// <summary>The file of one standalone cup.</summary>
public sealed class NationalLocalArchives(string fileName) : CompetitionLocalArchives(fileName, ArchiveType.National)
{
    public WorldCupData data { get; internal set; } = new();
    public override IMessage Setting => data;

    public override void Init()
    {
        data.Playerdatabase = new ClubPlayerDatabase();
        data.Teamdatabase = new ClubTeamDatabase();
    }

    protected override PlayerManager MakePlayerManager() => new(data.Playerdatabase, this, null);
    protected override TeamDataManager MakeTeamDataManager(PlayerManager players) => new(players, data.Teamdatabase, this);
}
