using System.Text;

namespace HV;

public partial class Player
{
    // The encodings of the player file, as ReadBuff reads them.
    public static void WriteInt32(Stream file, int value) => WriteInt(file, value, sizeof(int));
    public static void WriteInt16(Stream file, int value) => WriteInt(file, value, sizeof(short));
    public static void WriteInt8(Stream file, int value) => WriteInt(file, value, sizeof(byte));

    /// <summary>The lowest bytes of the value, the low one first.</summary>
    public static void WriteInt(Stream file, int value, int byteCount)
    {
        for (var i = 0; i < byteCount; i++) file.WriteByte((byte)(value >> (8 * i)));
    }

    public static void WriteString(Stream file, string text)
    {
        WriteInt16(file, text.Length);
        file.Write(Encoding.Unicode.GetBytes(text));
    }

    public static void WriteStringList(Stream file, IReadOnlyCollection<string> texts)
    {
        WriteInt16(file, texts.Count);
        foreach (var text in texts) WriteString(file, text);
    }
}
