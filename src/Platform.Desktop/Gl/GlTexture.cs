/*
 * Uploads a Texture2D when it is bound and its version differs from the one last sent. The first
 * upload creates the storage, later ones replace only the changed rows, and the smaller copies are
 * then made anew. Filtering and edges are remembered apart from the pixels and sent only when they
 * change. Look is shared with GlTarget and acts on the texture bound to the active unit.
 */
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>The graphics card's copy of a picture in memory.</summary>
internal sealed class GlTexture(GL gl, bool software) : IGlTwin
{
    private const GLEnum Anisotropy = (GLEnum)0x84FE;

    /// <summary>
    /// Below 0 until the first upload; Upload and Read take that as a sign that no storage exists
    /// yet.
    /// </summary>
    private int version = -1;
    private (bool Smooth, bool Repeat, bool Mips, int Limit, bool Anisotropic)? look;

    public uint Name { get; } = gl.GenTexture();
    public long Bytes { get; private set; }

    /// <summary>Binds it to the active unit and brings it up to date.</summary>
    public unsafe void Bind(Texture2D t, float anisotropy)
    {
        gl.BindTexture(TextureTarget.Texture2D, Name);
        if (version != t.Version) Upload(t);
        // A texture without smaller copies must start at level 0, whatever the quality setting
        // says.
        var limit = t.Mips ? QualitySettings.TextureMipLimit : 0;
        var anisotropic = t.Smooth && t.Mips && anisotropy > 1 && QualitySettings.Anisotropic;
        var now = (t.Smooth, t.Repeat, t.Mips, limit, anisotropic);
        if (now == look) return;
        look = now;
        // At most 4, even if the card offers 16; 1 switches it off again after a change of
        // settings.
        Look(gl, t.Smooth, t.Repeat, t.Mips, anisotropic ? Math.Min(4, anisotropy) : 1, software);
        // Keeps the first level within those that exist: 4 x 4 has levels 0 to 2, so a limit of 3
        // becomes 2, the 1 x 1 copy.
        var lastLevel = BitOperations.Log2((uint)Math.Max(t.Width, t.Height));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureBaseLevel, Math.Min(limit, lastLevel));
    }

    /// <summary>Sets filtering and edges of the bound texture.</summary>
    /// <param name="software">Mixing two sizes of a texture would cost a processor a fifth of the frame.</param>
    public static void Look(GL gl, bool smooth, bool repeat, bool mips, float anisotropy, bool software)
    {
        var small = (smooth, mips) switch
        {
            (true, true) => software ? GLEnum.LinearMipmapNearest : GLEnum.LinearMipmapLinear,
            (true, false) => GLEnum.Linear,
            (false, true) => GLEnum.NearestMipmapNearest,
            _ => GLEnum.Nearest,
        };
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)small);
        // Enlarging reads only the largest level, so mips play no part here.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)(smooth ? GLEnum.Linear : GLEnum.Nearest));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)(repeat ? GLEnum.Repeat : GLEnum.ClampToEdge));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)(repeat ? GLEnum.Repeat : GLEnum.ClampToEdge));
        if (anisotropy >= 1) gl.TexParameter(TextureTarget.Texture2D, Anisotropy, anisotropy);
    }

    /// <summary>RGBA, bottom row first.</summary>
    public unsafe void Read(Texture2D t, Span<byte> into)
    {
        // The span must hold width x height x 4 bytes, since the driver writes without knowing its
        // length. A copy uploaded before is read as the card has it, without later changes.
        gl.BindTexture(TextureTarget.Texture2D, Name);
        if (version < 0) Upload(t);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* pixels = into) gl.GetTexImage(TextureTarget.Texture2D, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
    }

    public void Dispose() => gl.DeleteTexture(Name);

    private unsafe void Upload(Texture2D t)
    {
        var (first, count) = t.TakeChanges();
        var format = t.Channels == 1 ? PixelFormat.Red : PixelFormat.Rgba;
        // Rows follow each other without gaps: with the usual alignment of 4, a one-channel row of
        // 3 pixels would be read as 4 bytes and the picture would slant.
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        fixed (byte* pixels = t.Pixels)
        {
            if (version < 0)
            {
                var stored = t.Channels == 1 ? InternalFormat.R8 : InternalFormat.Rgba8;
                // The whole picture goes up here, whatever rows were reported as changed. Later
                // uploads write into this storage and so rely on the same size and channels.
                gl.TexImage2D(TextureTarget.Texture2D, 0, stored, (uint)t.Width, (uint)t.Height, 0, format, PixelType.UnsignedByte, pixels);
                // 256 x 256 with 4 channels and smaller copies gives 262144 x 4 / 3 = 349525.
                Bytes = (long)t.Width * t.Height * t.Channels * (t.Mips ? 4 : 3) / 3;
                if (t.Channels == 1) WhiteWithAlpha();
            }
            else if (count > 0)
            {
                // Skips the unchanged rows: first 10, width 64 and 4 channels start 2560 bytes in.
                var rows = pixels + first * t.Width * t.Channels;
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, first, (uint)t.Width, (uint)count, format, PixelType.UnsignedByte, rows);
            }
        }
        if (t.Mips) gl.GenerateMipmap(TextureTarget.Texture2D);
        version = t.Version;
        t.Uploaded();
    }

    /// <summary>
    /// Lets shaders read one channel as white with that alpha: a stored 128 arrives as (1, 1, 1,
    /// 0.502). The setting stays with the texture, so once is enough.
    /// </summary>
    private void WhiteWithAlpha()
    {
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleR, (int)GLEnum.One);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleG, (int)GLEnum.One);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleB, (int)GLEnum.One);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleA, (int)GLEnum.Red);
    }
}
