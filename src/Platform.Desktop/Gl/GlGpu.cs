/*
 * Draws through one OpenGL context by passing work to helpers that are made once and share the
 * same GL object, cached state and textures. Begin opens a view: it binds the target, uploads the
 * scene values and drops what the caches remember. Clear and Soften then work on that picture
 * until the next Begin. Present copies the finished screen to the window, swaps, waits for the
 * fence of the frame before, checks for errors and may give freed memory back to the system. Free
 * only adds up bytes, which Present weighs afterwards.
 */
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>Draws by OpenGL 3.3 or newer.</summary>
public sealed partial class GlGpu : IGpu
{
    private static readonly string[] SoftwareNames = ["llvmpipe", "softpipe", "software"];

    private readonly SdlWindow window;
    private readonly GL gl;
    private readonly GlTwins twins = new();
    private readonly GlState state;
    private readonly GlTextures textures;
    private readonly GlPrograms programs;
    private readonly GlCompute compute;
    private readonly GlScene scene;
    private readonly GlBones bones;
    private readonly GlSkins skins;
    private readonly GlQuads quads;
    private readonly GlFineCut fine;
    private readonly GlEdges edges;
    private readonly GlGround ground;
    private readonly GlOutlines outlines;
    /// <summary>
    /// Set by Begin along with the projection in lens, and both are read by Soften, so Soften works
    /// on the view that was begun last.
    /// </summary>
    private RenderTexture picture = FramePicture.Screen;
    private Matrix4x4 lens;
    /// <summary>
    /// The fence set by the last Present; zero until the first one.
    /// </summary>
    private nint lastShown;
    private long freed;
    /// <summary>
    /// Counts down the frames until memory is returned a second time; zero when nothing is pending.
    /// </summary>
    private int framesToReturn;
    private GLEnum lastError;

    /// <param name="asCard">Draws as on a graphics card also where a processor takes its place, so that both ways can be tested on one machine.</param>
    public GlGpu(SdlWindow window, bool asCard = false)
    {
        this.window = window;
        gl = GL.GetApi(SdlWindow.Function);
        gl.GetInteger(GetPName.MajorVersion, out var major);
        gl.GetInteger(GetPName.MinorVersion, out var minor);
        gl.GetInteger(GetPName.MaxTextureSize, out var largest);
        var name = gl.GetStringS(StringName.Renderer) ?? "";
        // Any part of the renderer's name may match, in upper or lower case. The asCard switch
        // changes only drawsOnProcessor; the memory setting and the sharpening below still follow
        // the real renderer.
        var software = SoftwareNames.Any(n => name.Contains(n, StringComparison.OrdinalIgnoreCase));
        var drawsOnProcessor = software && !asCard;
        // Pairs compare by the major number first, so 4.3 and 5.0 pass while 4.2 and 3.3 don't.
        // Compute shaders belong to core OpenGL from 4.3 on.
        Info = new GpuInfo(name, gl.GetStringS(StringName.Version) ?? "", (major, minor).CompareTo((4, 3)) >= 0, largest, drawsOnProcessor);
        PosesFigures = drawsOnProcessor;
        if (software) DriverMemory.ReturnPictures();
        state = new GlState(gl);
        textures = new GlTextures(gl, twins, drawsOnProcessor, sharpens: !software);
        programs = new GlPrograms(gl, textures);
        scene = new GlScene(gl);
        compute = new GlCompute(gl, twins, textures);
        bones = new GlBones(gl);
        skins = new GlSkins(gl);
        quads = new GlQuads(gl);
        fine = new GlFineCut(gl);
        edges = new GlEdges(gl, state, textures);
        ground = new GlGround(gl, state, textures);
        outlines = new GlOutlines(gl, state, textures);
        // OpenGL takes counter-clockwise triangles as front faces unless told otherwise; here the
        // clockwise ones are.
        gl.FrontFace(FrontFaceDirection.CW);
    }

    public GpuInfo Info { get; }

    /// <summary>Skins are moved by their bones here and not by the shaders, which is quicker without a graphics card.</summary>
    public bool PosesFigures { get; set; }

    /// <summary>What it holds: textures, targets, meshes and buffers.</summary>
    public IEnumerable<(string Kind, int Count, long Bytes)> Held => twins.Count();

    public void Begin(RenderTexture? target, in Matrix4x4 view, in Matrix4x4 projection)
    {
        (picture, lens) = (target ?? FramePicture.Screen, projection);
        textures.Target(picture).Use();
        scene.Set(view, projection, picture.Width, picture.Height);
        // The cached state and posed figures may no longer hold in a new view. Forgetting comes
        // before SetClip, so that the clip is set afresh and not compared with an old one.
        state.Forget();
        skins.Forget();
        state.SetClip(null);
    }

    public void Clear(Color? color, bool depth, RectInt? clip = null)
    {
        // OpenGL clears only inside the scissor and only what may be written, so the clip is set
        // before the clear and depth writing is turned on below. The clip stays in force
        // afterwards.
        state.SetClip(clip);
        ClearBufferMask what = 0;
        if (color is { } c)
        {
            gl.ClearColor(c.R, c.G, c.B, c.A);
            what |= ClearBufferMask.ColorBufferBit;
        }
        if (depth)
        {
            state.SetDepth(true, true);
            what |= ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
        }
        gl.Clear(what);
    }

    /// <summary>
    /// The outlines put their own programs in use. Without Forget, the next material with the same
    /// program as before would skip binding it and draw with the wrong one.
    /// </summary>
    public void Soften(ReadOnlySpan<SoftArea> areas)
    {
        outlines.Soften(picture, areas, lens);
        programs.Forget();
    }

    public void Mips(RenderTexture texture) => textures.Target(texture).Mips();

    public void Free(uint twin) => freed += twins.Free(twin);

    /// <summary>
    /// Only four-channel Texture2D pictures and render targets can be read; others throw. A target
    /// gives four bytes a pixel, with the bottom row first as OpenGL delivers it: 2 by 2 pixels
    /// make 16 bytes.
    /// </summary>
    public unsafe byte[] Read(Texture texture)
    {
        if (texture is Texture2D { Channels: 4 } picture) return textures.Read(picture);
        if (texture is not RenderTexture target) throw new ArgumentException($"{texture.Name} has no colours to read.");
        textures.Target(target).Read();
        var pixels = new byte[texture.Width * texture.Height * 4];
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* p = pixels) gl.ReadPixels(0, 0, (uint)texture.Width, (uint)texture.Height, PixelFormat.Rgba, PixelType.UnsignedByte, p);
        return pixels;
    }

    public void Present(RenderTexture screen)
    {
        textures.Target(screen).Read();
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        // A blit is cut by the scissor too, so a clip left over from drawing would leave parts of
        // the window untouched.
        state.SetClip(null);
        var (w, h) = window.Size;
        // At equal size each pixel is copied exactly; otherwise the picture is stretched to the
        // window and smoothed.
        var same = w == screen.Width && h == screen.Height;
        var filter = same ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear;
        gl.BlitFramebuffer(0, 0, screen.Width, screen.Height, 0, 0, w, h, (uint)ClearBufferMask.ColorBufferBit, filter);
        window.Swap();
        WaitForLast();
        CheckErrors();
        ReturnFreed();
    }

    /// <summary>
    /// A match begins: the gaps that the menu leaves are returned while the loading window covers the picture. Later, that
    /// frame would halt, and the next ones would have to fetch the memory again. After a match, what is freed in the
    /// next second or two is returned too.
    /// </summary>
    private void ReturnFreed()
    {
        const long many = 16 << 20, wholeMatch = 150 << 20;
        const int pause = 90;
        if (!Info.Software) return;
        // Say 160 MB are freed in one frame: memory is returned at once, the countdown starts at
        // 90, and 89 frames later it stands at 1 and memory is returned again. 20 MB in one frame
        // cause only the immediate return.
        if (freed >= wholeMatch) framesToReturn = pause;
        if (freed >= many || framesToReturn == 1) DriverMemory.ReturnGaps();
        if (framesToReturn > 0) framesToReturn--;
        freed = 0;
    }

    /// <summary>A driver may collect several pictures before it shows one, and each would answer the player later.</summary>
    private void WaitForLast()
    {
        const ulong tenthSecond = 100_000_000;
        if (lastShown != 0)
        {
            // Waits for the frame before this one, not for the one just swapped, so the processor
            // may run one frame ahead. The wait ends after 100 million nanoseconds at the latest,
            // and its result is not looked at, so a stuck driver slows the game but doesn't stop
            // it here.
            gl.ClientWaitSync(lastShown, SyncObjectMask.Bit, tenthSecond);
            gl.DeleteSync(lastShown);
        }
        lastShown = gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
    }

    private void CheckErrors()
    {
        const GLEnum contextLost = (GLEnum)0x0507;
        var error = gl.GetError();
        if (error == contextLost) throw new GraphicsException("The graphics card was reset and lost all pictures. Please start the game again.");
        // An error that returns in each frame is logged once. A frame without error resets
        // lastError, so the same error is logged again if it comes back later.
        if (error != GLEnum.NoError && error != lastError) Log.Error($"OpenGL reports {error}.");
        lastError = error;
    }

    public void Dispatch(ComputeShader shader, int kernel, int x, int y, int z)
    {
        if (!Info.Compute) throw new NotSupportedException("This graphics card only draws.");
        // The next draw has to bind its program again, since a compute shader runs with a program
        // of its own.
        programs.Forget();
        compute.Run(shader, kernel, ((uint)x, (uint)y, (uint)z));
    }
}
