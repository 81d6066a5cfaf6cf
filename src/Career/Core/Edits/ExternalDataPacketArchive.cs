/*
 * Reads a packet folder into memory and answers lookups of names and pictures by kind and id.
 * Create checks the version, parses the record and loads the textures before it calls the private
 * constructor, which turns the id lists into sets. Names come straight from the maps in Data. The
 * picture methods go through Place, which translates kind, id and detail into a texture type, the
 * id used in the packet and whether the packet lists it.
 */
using System.Buffers.Binary;
using ExternalDataPacketProto;
using Google.Protobuf;

namespace HV;

/// <summary>One imported packet of names, colours and pictures.</summary>
public sealed class ExternalDataPacketArchive
{
    private const int FirstVersion = 1001, LastVersion = 1999;

    /// <summary>Cups stand this far above leagues in a packet.</summary>
    private const int CupOffset = 10000;

    /// <summary>
    /// AwayJersey holds the ids of TeamAwayGKJersey, so Place asks it about AwayGKJersey. The kits
    /// of outfield players have no set here and are looked up in the maps of Data.
    /// </summary>
    private readonly HashSet<int> HomeGKJersey, AwayJersey, CompetitionIcon, TeamIcon, PlayerIcon;
    private readonly PacketTextures textures;

    private ExternalDataPacketArchive(ExternalDataPacket data, PacketTextures textures)
    {
        Data = data;
        this.textures = textures;
        HomeGKJersey = [.. data.TeamHomeGKJersey];
        AwayJersey = [.. data.TeamAwayGKJersey];
        CompetitionIcon = [.. data.CompetitionIcon];
        TeamIcon = [.. data.TeamIcon];
        PlayerIcon = [.. data.PlayerIcon];
    }

    public ExternalDataPacket Data { get; }

    /// <summary>The packet in a folder, null when it holds none that this game can read.</summary>
    public static ExternalDataPacketArchive? Create(string folder)
    {
        var path = Path.Combine(folder, "ExternalData.dat");
        try
        {
            // A missing file, or one too short to hold a version, gives null without a log entry,
            // while a wrong version or a failed read is logged.
            if (!File.Exists(path)) return null;
            var bytes = File.ReadAllBytes(path);
            if (bytes.Length < 4) return null;
            // The first four bytes are the version, lowest byte first, and both 1001 and 1999 are
            // accepted. The record starts right after them.
            if (BinaryPrimitives.ReadInt32LittleEndian(bytes) is < FirstVersion or > LastVersion)
            {
                Log.Error("ExternalDataPacketArchive Deserialization version error");
                return null;
            }
            var data = Schema.Records.Read<ExternalDataPacket>(bytes.AsSpan(4));
            return new ExternalDataPacketArchive(data, PacketTextures.Load(Path.Combine(folder, "TextureData.dat")));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidProtocolBufferException)
        {
            Log.Error($"{path} can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>
    /// Cups and leagues share one map, so cup 12 is looked up as 10012 and league 12 as 12.
    /// </summary>
    public string? GetCupName(int id) => Data.CompetitionName.GetValueOrDefault(id + CupOffset);
    public string? GetLeagueName(int id) => Data.CompetitionName.GetValueOrDefault(id);
    public string? GetTeamName(int id) => Data.TeamName.GetValueOrDefault(id);
    public string? GetTeamNameAbbr(int id) => Data.TeamAbbr.GetValueOrDefault(id);
    public string? GetPlayerName(int id) => Data.PlayerName.GetValueOrDefault(id);

    public string? GetName(ArchivesType kind, int id) => kind switch
    {
        ArchivesType.Cup => GetCupName(id),
        ArchivesType.League => GetLeagueName(id),
        ArchivesType.Team => GetTeamName(id),
        ArchivesType.TeamNameAbbr => GetTeamNameAbbr(id),
        ArchivesType.Player => GetPlayerName(id),
        _ => null,
    };

    /// <summary>
    /// For cups and leagues the texture alone is enough, even if the packet doesn't list the id;
    /// other kinds need both. HasPicture and GetPicture ask for the listing whatever the kind.
    /// </summary>
    public bool Contains(ArchivesType kind, int id, ArchivesDetailType detail) =>
        Place(kind, id, detail) is { } place && (kind is ArchivesType.Cup or ArchivesType.League || place.Listed) && textures.Has(place.Type, place.Id);

    public bool HasPicture(ArchivesType kind, int id, ArchivesDetailType detail) =>
        Place(kind, id, detail) is { Listed: true } place && textures.Has(place.Type, place.Id);

    public byte[]? GetPicture(ArchivesType kind, int id, ArchivesDetailType detail) =>
        Place(kind, id, detail) is { Listed: true } place ? textures.Get(place.Type, place.Id) : null;

    /// <summary>
    /// Null means that the packet has no place for such a picture, as with TeamNameAbbr. The detail
    /// matters only for teams: a player's club and national icons lead to the same texture. Cup 12
    /// becomes CompetitionIcon 10012, and the listing is checked under that shifted id too.
    /// </summary>
    private (TextureType Type, int Id, bool Listed)? Place(ArchivesType kind, int id, ArchivesDetailType detail) => (kind, detail) switch
    {
        (ArchivesType.Cup, _) => (TextureType.CompetitionIcon, id + CupOffset, CompetitionIcon.Contains(id + CupOffset)),
        (ArchivesType.League, _) => (TextureType.CompetitionIcon, id, CompetitionIcon.Contains(id)),
        (ArchivesType.Player, _) => (TextureType.PlayerIcon, id, PlayerIcon.Contains(id)),
        (ArchivesType.Team, ArchivesDetailType.None) => (TextureType.TeamBadge, id, TeamIcon.Contains(id)),
        (ArchivesType.Team, ArchivesDetailType.HomeJersey) => (TextureType.HomeJersey, id, Data.TeamHomeJersey.ContainsKey(id)),
        (ArchivesType.Team, ArchivesDetailType.AwayJersey) => (TextureType.AwayJersey, id, Data.TeamAwayJersey.ContainsKey(id)),
        (ArchivesType.Team, ArchivesDetailType.HomeGKJersey) => (TextureType.HomeGKJersey, id, HomeGKJersey.Contains(id)),
        (ArchivesType.Team, ArchivesDetailType.AwayGKJersey) => (TextureType.AwayGKJersey, id, AwayJersey.Contains(id)),
        _ => null,
    };
}
