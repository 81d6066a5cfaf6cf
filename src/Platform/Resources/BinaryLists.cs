using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Platform;

/// <summary>Lists of plain values in files: their count, then their bytes, little-endian.</summary>
internal static class BinaryLists
{
    public static void WriteList<T>(this BinaryWriter w, T[] list) where T : unmanaged
    {
        w.Write(list.Length);
        w.Write(MemoryMarshal.AsBytes(list.AsSpan()));
    }

    public static T[] ReadList<T>(this BinaryReader r) where T : unmanaged
    {
        var list = new T[r.ReadCount(Unsafe.SizeOf<T>())];
        r.BaseStream.ReadExactly(MemoryMarshal.AsBytes(list.AsSpan()));
        return list;
    }

    /// <summary>A damaged count must not ask for more memory than the file could fill.</summary>
    /// <param name="size">The least bytes of each item.</param>
    public static int ReadCount(this BinaryReader r, int size)
    {
        var n = r.ReadInt32();
        if (n < 0 || (long)n * size > r.BaseStream.Length - r.BaseStream.Position) throw new EndOfStreamException();
        return n;
    }
}
