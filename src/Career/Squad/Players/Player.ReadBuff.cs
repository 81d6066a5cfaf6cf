using System.Buffers.Binary;
using System.Text;

namespace HV;

public partial class Player
{
    /// <summary>Reads little-endian values; past the end they are zero and empty.</summary>
    public ref struct ReadBuff(ReadOnlySpan<byte> data)
    {
        private readonly ReadOnlySpan<byte> data = data;
        private int position;

        public readonly int Left => data.Length - position;

        public int ReadInt32() => Left < 4 ? 0 : BinaryPrimitives.ReadInt32LittleEndian(Take(4));
        public int ReadInt16() => Left < 2 ? 0 : BinaryPrimitives.ReadInt16LittleEndian(Take(2));
        public int ReadInt8() => Left < 1 ? 0 : Take(1)[0];

        public string ReadString()
        {
            var units = ReadInt16();
            return units < 1 || Left < units * 2 ? "" : Encoding.Unicode.GetString(Take(units * 2));
        }

        private ReadOnlySpan<byte> Take(int count)
        {
            var taken = data.Slice(position, count);
            position += count;
            return taken;
        }
    }
}
