namespace Platform;

public enum ShadowQuality { None, Hard, All }
public enum ShadowResolution { Low, Medium, High }
public enum ShadowProjection { StableFit, CloseFit }
public enum ShadowMaskMode { ShadowMask, DistanceShadowMask }

/// <summary>What the graphics may cost. Filtering, samples and texture size are used; the rest is kept for whoever asks.</summary>
public static class QualitySettings
{
    static QualitySettings() => Loop.OnReset(static () => (PixelLights, Anisotropic, AntiAliasing, RenderScale, TextureMipLimit) = (3, true, 0, 1, 0));

    public static int PixelLights { get; set; } = 3;
    public static bool Anisotropic { get; set; } = true;

    /// <summary>Samples a pixel; 0 for plain drawing.</summary>
    public static int AntiAliasing { get; set; }

    public static bool SoftParticles { get; set; }
    public static bool ReflectionProbes { get; set; }
    public static bool BillboardsFaceCamera { get; set; }
    public static float DpiFactor { get; set; } = 1;
    public static ShadowQuality Shadows { get; set; }
    public static ShadowResolution ShadowResolution { get; set; }
    public static ShadowProjection ShadowProjection { get; set; }
    public static float ShadowDistance { get; set; } = 40;
    public static ShadowMaskMode ShadowMaskMode { get; set; }
    public static float ShadowNearOffset { get; set; } = 3;
    public static int ShadowCascades { get; set; } = 1;
    public static float ShadowCascadeSplit { get; set; } = .33333334f;

    /// <summary>Bones that may move a vertex: 1, 2 or 4.</summary>
    public static int SkinWeights { get; set; } = 4;

    public static int VSyncCount { get; set; }
    public static float LodBias { get; set; } = 1;
    public static int MaxLodLevel { get; set; }
    public static int ParticleRaycasts { get; set; } = 256;
    public static int UploadTimeSlice { get; set; } = 2;
    public static int UploadBufferSize { get; set; } = 4;

    /// <summary>How large 3D pictures are drawn that then fill the window; texts stay sharp.</summary>
    public static float RenderScale { get; set; } = 1;

    /// <summary>How many of their largest levels all textures skip.</summary>
    public static int TextureMipLimit { get; set; }
}
