using Google.Protobuf;
using Srv;

namespace HV;

/// <summary>The file of the friendly matches.</summary>
public sealed class FriendlyDataLocalArchives(string fileName) : LocalArchives(fileName, ArchiveType.Friendly)
{
    private FriendlyData data = new();

    /// <summary>Always carries its three databases.</summary>
    public FriendlyData Data
    {
        get
        {
            data.Playerdatabase ??= new ClubPlayerDatabase();
            data.Teamdatabase ??= new ClubTeamDatabase();
            data.LeaguePlayerdatabase ??= new ClubPlayerDatabase();
            return data;
        }
        internal set => data = value;
    }

    public override IMessage Setting => Data;
}
