using System.Runtime.InteropServices;

namespace Google.FlatBuffers;

/// <summary>Views of a table's vectors inside its buffer, which the generated classes ask for by this name.</summary>
internal static class TableSpans
{
    /// <summary>The vector at a vtable offset, empty where it is absent. A damaged length throws instead of reaching past the buffer.</summary>
    public static Span<T> __vector_as_span<T>(this Table table, int offset, int elementSize) where T : unmanaged
    {
        var field = table.__offset(offset);
        if (field == 0) return [];
        var start = table.__vector(field);
        var rest = table.bb.ToArraySegment(start, table.bb.Length - start);
        return MemoryMarshal.Cast<byte, T>(rest.AsSpan())[..table.__vector_len(field)];
    }
}
