/*
 * Finds pictures by type and id inside one packed file without keeping it open. Load reads the
 * head, the table of types and the index of each type into places; Get later opens the file again
 * and copies out just the bytes asked for. Bytes are fetched through Read, which turns a length or
 * position outside the file into an InvalidDataException that Load and Get catch and log.
 */
using System.Buffers.Binary;

namespace HV;

/// <summary>The picture file of an imported packet: where each picture lies. Everything it says is checked against its size.</summary>
internal sealed class PacketTextures
{
    private const int HeadBytes = 6, EntryBytes = 12;

    private readonly string path;
    private readonly Dictionary<(TextureType Type, int Id), (long Start, int Size)> places = [];

    private PacketTextures(string path) => this.path = path;

    /// <summary>A missing or malformed file has no pictures.</summary>
    public static PacketTextures Load(string path)
    {
        var textures = new PacketTextures(path);
        if (!File.Exists(path)) return textures;
        try
        {
            using var file = File.OpenRead(path);
            textures.ReadIndexes(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            // Drops what was indexed before the failure, so a damaged file offers nothing rather
            // than some of its pictures.
            textures.places.Clear();
            Log.Error($"{path} has no usable pictures: {e.Message}");
        }
        return textures;
    }

    /// <summary>
    /// True means that the index names the picture; Get can still return null when its bytes can't
    /// be read.
    /// </summary>
    public bool Has(TextureType type, int id) => places.ContainsKey((type, id));

    public byte[]? Get(TextureType type, int id)
    {
        if (!places.TryGetValue((type, id), out var place)) return null;
        try
        {
            using var file = File.OpenRead(path);
            return Read(file, place.Start, place.Size);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error($"{path}: the picture {type} {id} can't be read: {e.Message}");
            return null;
        }
    }

    private void ReadIndexes(FileStream file)
    {
        if (file.Length < HeadBytes) return;
        var length = BinaryPrimitives.ReadInt32LittleEndian(Read(file, 2, 4));
        if (length <= 0 || length % 4 != 0) return;
        var table = Read(file, HeadBytes, length);
        // The table holds one 4-byte position per type, so a length of 12 covers types 0 to 2;
        // positions beyond count are ignored.
        for (var type = 0; type < Math.Min(length / 4, (int)TextureType.count); type++)
            ReadIndex(file, (TextureType)type, BinaryPrimitives.ReadInt32LittleEndian(table.AsSpan(type * 4)));
    }

    private void ReadIndex(FileStream file, TextureType type, int at)
    {
        var bytes = BinaryPrimitives.ReadInt32LittleEndian(Read(file, at, 4));
        if (bytes < 1) return;
        var index = Read(file, at + 4L, bytes);
        // Starts in the entries count from the end of the index: with at 100 and an index of 24
        // bytes, data is 128 and a start of 50 means 178.
        var data = at + 4L + bytes;
        for (var i = 0; i + EntryBytes <= index.Length; i += EntryBytes)
        {
            var entry = index.AsSpan(i);
            var start = data + BinaryPrimitives.ReadInt32LittleEndian(entry[4..]);
            // The first entry of an id wins; its start and size are checked only when Get reads
            // the picture.
            places.TryAdd((type, BinaryPrimitives.ReadInt32LittleEndian(entry)), (start, BinaryPrimitives.ReadInt32LittleEndian(entry[8..])));
        }
    }

    private static byte[] Read(FileStream file, long at, int count)
    {
        if (at < 0 || count < 0 || at + count > file.Length) throw new InvalidDataException("a length or place lies outside the file");
        var bytes = new byte[count];
        file.Position = at;
        file.ReadExactly(bytes);
        return bytes;
    }
}
