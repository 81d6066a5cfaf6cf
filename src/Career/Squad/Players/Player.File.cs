using Schema.Rules;

namespace HV;

public partial class Player
{
    private const string _playerPath = "Assets/GameData/excels/gamedata/Players.bytes";

    /// <summary>The least bytes that one player takes.</summary>
    private const int ShortestRecord = 43;

    private const int NoPosition = 16;
    private const string UsualNation = "United_States";

    /// <summary>All definitions with the looks that go with them.</summary>
    public static List<Player> LoadFromFile()
    {
        var players = ReadBinary();
        LoadApperance();
        if (apperanceRawData.Count != players.Count) Log.Error("apperanceRawData.Count != player.Count");
        return players;
    }

    public static List<Player> ReadBinary() => LoadPlayers(ResourcesManager.Instance.Load<byte[]>(_playerPath));

    /// <summary>The nations of the player file, in its order.</summary>
    internal static List<string> LoadNations()
    {
        var data = ResourcesManager.Instance.Load<byte[]>(_playerPath).AsSpan();
        if (!IsPlayerFile(data)) return [];
        var buffer = new ReadBuff(data[FileTag.Length..]);
        return ReadStringList(ref buffer);
    }

    /// <summary>Empty when the data is no player file. A damaged file ends with the players that it still holds.</summary>
    public static List<Player> LoadPlayers(ReadOnlySpan<byte> data)
    {
        if (!IsPlayerFile(data)) return [];
        var buffer = new ReadBuff(data[FileTag.Length..]);
        var nations = ReadStringList(ref buffer);
        var count = Math.Min(buffer.ReadInt32(), (buffer.Left + ShortestRecord - 1) / ShortestRecord);
        var players = new List<Player>(Math.Max(count, 0));
        var year = Utils.ThisYear;
        while (players.Count < count && buffer.Left > 0) players.Add(ReadPlayer(ref buffer, nations, year));
        return players;
    }

    private static ReadOnlySpan<byte> FileTag => "plyrcsv0"u8;

    private static bool IsPlayerFile(ReadOnlySpan<byte> data) => data.Length > FileTag.Length && data.StartsWith(FileTag);

    private static List<string> ReadStringList(ref ReadBuff buffer)
    {
        var count = buffer.ReadInt16();
        var list = new List<string>();
        while (list.Count < count && buffer.Left > 0) list.Add(buffer.ReadString());
        return list;
    }

    private static Player ReadPlayer(ref ReadBuff buffer, List<string> nations, int year)
    {
        var player = new Player { id = buffer.ReadInt32() };
        player.Name(buffer.ReadString());
        player.birthday = buffer.ReadInt32();
        player.age = year - player.birthday / 10_000;
        player.height = buffer.ReadInt8();
        player.weight = buffer.ReadInt8();
        var nation = buffer.ReadInt16();
        player.nationality = nation >= 0 && nation < nations.Count ? nations[nation] : UsualNation;
        player.position = Positions(buffer.ReadInt8(), buffer.ReadInt8());
        player.targetRating = buffer.ReadInt8();
        var attributes = new PlayerAttributes();
        foreach (ref var value in attributes.Each()) value = buffer.ReadInt8();
        player.attributes = attributes;
        var feet = buffer.ReadInt8();
        player.preferredFoot = feet & 15;
        player.weakfootability = feet >> 4;
        player.realName = buffer.ReadString();
        player.influence = buffer.ReadInt16();
        player.YOB = buffer.ReadInt32();
        return player;
    }

    private static UIPosition[] Positions(int main, int second) =>
        main == NoPosition ? [UIPosition.GK] : second == NoPosition ? [(UIPosition)main] : [(UIPosition)main, (UIPosition)second];

    /// <summary>A name of his own, under which his edits are stored.</summary>
    private void Name(string text) => name = new EditableName(ArchivesType.Player, id, text, text);
}
