namespace HV;

/// <summary>Two numbers of 16 bits in one word.</summary>
internal static class Halves
{
    public static int Low(uint word) => (ushort)word;
    public static int High(uint word) => (int)(word >> 16);
    public static uint Join(int low, int high) => (uint)(ushort)high << 16 | (ushort)low;
}
