using System.IO.MemoryMappedFiles;
using HarfBuzzSharp;
using StbTrueTypeSharp;

namespace Platform;

/// <summary>A typeface in a font file. Characters that it lacks are taken from others when a text is set.</summary>
public sealed unsafe class Font
{
    private readonly string file;
    private readonly int index;
    private MemoryMappedFile? map;
    private HarfBuzzSharp.Font? shaper;
    private StbTrueType.stbtt_fontinfo? outlines;
    private byte* data;
    private long length;
    private bool broken;

    internal Font(string file, int index = 0)
    {
        this.file = file;
        this.index = index;
        Name = System.IO.Path.GetFileNameWithoutExtension(file);
    }

    public string Name { get; }

    /// <summary>Its place in the packaged family; stand-ins from the system have none.</summary>
    internal FontKind Kind { get; init; }

    /// <summary>Places of glyphs, in units of which <see cref="UnitsPerEm"/> make the font size.</summary>
    internal HarfBuzzSharp.Font Shaper => shaper ??= MakeShaper();

    internal int UnitsPerEm { get; private set; } = 1000;

    internal StbTrueType.stbtt_fontinfo Outlines => outlines ??= ReadOutlines();

    internal bool Has(int codepoint) => Shaper.TryGetNominalGlyph((uint)codepoint, out _);

    /// <summary>False also for files that can't be read, and for typefaces of coloured pictures, which have no outlines.</summary>
    internal bool CanDraw(int codepoint)
    {
        if (broken) return false;
        try
        {
            return Has(codepoint) && Outlines != null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Info($"{Name} can't stand in for missing characters: {e.Message}");
            broken = true;
            return false;
        }
    }

    private HarfBuzzSharp.Font MakeShaper()
    {
        Open();
        var blob = new Blob((nint)data, (int)length, MemoryMode.ReadOnly);
        var face = new Face(blob, index);
        UnitsPerEm = face.UnitsPerEm;
        var font = new HarfBuzzSharp.Font(face);
        font.SetFunctionsOpenType();
        font.SetScale(UnitsPerEm, UnitsPerEm);
        return font;
    }

    private StbTrueType.stbtt_fontinfo ReadOutlines()
    {
        Open();
        var info = new StbTrueType.stbtt_fontinfo();
        if (StbTrueType.stbtt_InitFont(info, data, StbTrueType.stbtt_GetFontOffsetForIndex(data, index)) == 0)
            throw new InvalidDataException($"{Name} has no outlines that can be read.");
        return info;
    }

    // mapped, since fonts with Chinese characters take 20 MB
    private void Open()
    {
        if (map != null) return;
        length = new FileInfo(file).Length;
        if (length == 0) throw new InvalidDataException("The file is empty.");
        map = MemoryMappedFile.CreateFromFile(file, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        map.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read).SafeMemoryMappedViewHandle.AcquirePointer(ref data);
    }
}
