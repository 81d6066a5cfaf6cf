using SDL;
using static SDL.SDL3;

namespace Platform.Desktop;

/// <summary>A window with an OpenGL context, or a hidden one for pictures on a machine without a screen.</summary>
public sealed unsafe class SdlWindow : IDisposable
{
    // the newest first: 4.3 calculates on the card, 4.1 is all that some systems have, 3.3 is enough to play
    private static readonly (int Major, int Minor)[] Versions = [(4, 3), (4, 1), (3, 3)];

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;

    /// <param name="width">As it is seen at a scale of 100 %; on finer screens the window has more pixels.</param>
    /// <param name="hidden">Never shown; without a screen it needs none.</param>
    public SdlWindow(string title, int width, int height, bool hidden = false)
    {
        if (hidden) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        // widgets show unfinished words themselves
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        SDL_SetAppMetadata(title, null, title.ToLowerInvariant());
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new GraphicsException($"No window can be opened: {SDL_GetError()}.");
        const SDL_WindowFlags shown = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | (hidden ? SDL_WindowFlags.SDL_WINDOW_HIDDEN : shown);
        var reason = "";
        foreach (var (major, minor) in Versions)
        {
            Ask(major, minor);
            window = SDL_CreateWindow(title, width, height, flags);
            if (window != null) context = SDL_GL_CreateContext(window);
            if (context != null) break;
            reason = SDL_GetError() ?? "";
            if (window != null) SDL_DestroyWindow(window);
            window = null;
        }
        if (context == null)
            throw new GraphicsException($"The graphics driver offers no OpenGL 3.3, which the pictures need. Newer driver software may help. ({reason})");
        // pictures change between two refreshes of the display; one that is late comes at once where the driver can do that
        if (hidden) SDL_GL_SetSwapInterval(0);
        else if (!SDL_GL_SetSwapInterval(-1)) SDL_GL_SetSwapInterval(1);
        if (!hidden) Fit(width, height);
    }

    public SDL_Window* Handle => window;

    /// <summary>How many of the system's units are as large as one at a scale of 100 %.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The picture that stands for the program in title bars and lists of windows.</summary>
    public void SetIcon(Texture2D picture)
    {
        fixed (byte* pixels = picture.Pixels)
        {
            var surface = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PIXELFORMAT_RGBA32, (nint)pixels, picture.Width * 4);
            var upright = SDL_DuplicateSurface(surface);
            SDL_FlipSurface(upright, SDL_FlipMode.SDL_FLIP_VERTICAL);
            SDL_SetWindowIcon(window, upright);
            SDL_DestroySurface(upright);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Size in pixels.</summary>
    public (int Width, int Height) Size
    {
        get
        {
            int w, h;
            SDL_GetWindowSizeInPixels(window, &w, &h);
            return (w, h);
        }
    }

    public static nint Function(string name) => SDL_GL_GetProcAddress(name);

    /// <summary>Tells the user why the program ends, in a window of the system.</summary>
    public static void Tell(string title, string text)
    {
        Log.Error(text);
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
    }

    /// <summary>Drawing goes on from the calling thread; it must have been released by the last one.</summary>
    public void Take()
    {
        if (!SDL_GL_MakeCurrent(window, context)) throw new GraphicsException($"The picture can't be drawn from here: {SDL_GetError()}.");
    }

    public void Release() => SDL_GL_MakeCurrent(window, null);

    /// <summary>Shows what was drawn.</summary>
    public void Swap()
    {
        if (!SDL_GL_SwapWindow(window))
            throw new GraphicsException($"The graphics driver shows no more pictures: {SDL_GetError()}. Please start the game again.");
    }

    public void Dispose()
    {
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
    }

    /// <summary>Some systems scale windows by themselves; on the others the size must follow the scale of the screen.</summary>
    private void Fit(int width, int height)
    {
        var scale = SDL_GetWindowDisplayScale(window) / SDL_GetWindowPixelDensity(window);
        if (!(scale > 1)) return;
        SDL_Rect screen;
        int top, left, bottom, right;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &screen)) return;
        if (!SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right)) top = left = bottom = right = 0;
        var (widest, highest) = ((float)(screen.w - left - right) / width, (float)(screen.h - top - bottom) / height);
        Scale = MathF.Max(1, MathF.Min(scale, MathF.Min(widest, highest)));
        SDL_SetWindowSize(window, (int)(width * Scale), (int)(height * Scale));
        SDL_SetWindowPosition(window, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
        SDL_SyncWindow(window);
    }

    private static void Ask(int major, int minor)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, major);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, minor);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        // the picture is drawn elsewhere and only copied here
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 0);
    }
}
