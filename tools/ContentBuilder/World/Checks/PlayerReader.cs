/*
 * Reads the binary player file: a tag of eight bytes, the nations, then the players, whose nation
 * is an index into that list. The helpers take their bytes from one shared reader, so calls must
 * follow the file's layout exactly. A wrong tag or bytes left over at the end throw.
 */
using System.Text;
using HV;
using Schema.Rules;

namespace ContentBuilder.World.Checks;

internal static class PlayerReader
{
    public static (IReadOnlyList<string> Nations, IReadOnlyList<StoredPlayer> Players) Read(string path)
    {
        using var file = new BinaryReader(File.OpenRead(path));
        if (!file.ReadBytes(8).AsSpan().SequenceEqual("plyrcsv0"u8)) throw new InvalidDataException("The player file has a wrong tag.");
        // ToArray makes the lazy query read now; otherwise the player count would be taken from
        // where the nations start.
        var nations = Enumerable.Range(0, file.ReadInt16()).Select(_ => Text(file)).ToArray();
        var players = Enumerable.Range(0, file.ReadInt32()).Select(_ => Player(file, nations)).ToArray();
        if (file.BaseStream.Position != file.BaseStream.Length) throw new InvalidDataException("The player file goes on after its last player.");
        return (nations, players);
    }

    /// <summary>
    /// C# evaluates arguments from left to right, so the parameters of StoredPlayer must stand in
    /// the order of the file.
    /// </summary>
    private static StoredPlayer Player(BinaryReader file, string[] nations) => new(
        file.ReadInt32(), Text(file), file.ReadInt32(), file.ReadByte(), file.ReadByte(), nations[file.ReadInt16()],
        (UIPosition)file.ReadByte(), file.ReadByte(), file.ReadByte(), Attributes(file),
        file.ReadByte(), Text(file), file.ReadInt16(), file.ReadInt32());

    private static PlayerAttributes Attributes(BinaryReader file)
    {
        var a = file.ReadBytes(17);
        return new(a[0], a[1], a[2], a[3], a[4], a[5], a[6], a[7], a[8], a[9], a[10], a[11], a[12], a[13], a[14], a[15], a[16]);
    }

    /// <summary>
    /// The length counts UTF-16 units of two bytes, so 3 means 6 bytes.
    /// </summary>
    private static string Text(BinaryReader file) => Encoding.Unicode.GetString(file.ReadBytes(file.ReadInt16() * 2));
}
