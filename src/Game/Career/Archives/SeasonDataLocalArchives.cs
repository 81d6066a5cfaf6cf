using Google.Protobuf;
using Srv;

namespace HV;

/// <summary>The file of one career over many seasons.</summary>
public sealed class SeasonDataLocalArchives(string fileName, ArchiveType type) : CompetitionLocalArchives(fileName, type)
{
    public SeasonData Data { get; internal set; } = new();
    public override IMessage Setting => Data;

    public override void Init()
    {
        Data.Playerdatabase = new ClubPlayerDatabase();
        Data.Teamdatabase = new ClubTeamDatabase();
    }
}
