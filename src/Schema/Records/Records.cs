using Google.Protobuf;

namespace Schema;

/// <summary>Reads and writes stored records and engine messages.</summary>
public static class Records
{
    /// <summary>
    /// Fields that the record does not know are dropped. Damaged bytes throw an
    /// <see cref="InvalidProtocolBufferException"/>, which is an <see cref="IOException"/> like that of an unreadable file.
    /// </summary>
    public static T Read<T>(ReadOnlySpan<byte> bytes) where T : IMessage<T>, new() => Parser<T>.Instance.ParseFrom(bytes);

    public static byte[] Write(IMessage record) => record.ToByteArray();

    private static class Parser<T> where T : IMessage<T>, new()
    {
        public static readonly MessageParser<T> Instance = new MessageParser<T>(() => new T()).WithDiscardUnknownFields(true);
    }
}
