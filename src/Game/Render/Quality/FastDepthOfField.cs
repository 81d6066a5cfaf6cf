/*
 * Copies the camera's picture into a mipmapped texture whose sides are powers of two, then draws
 * that to the target with the focus settings. Enabling registers the effect with
 * FastDepthOfFieldManager, which may switch it off again at once and on later. The texture is kept
 * from picture to picture.
 */
namespace Common;

/// <summary>Blurs what lies before and behind the distance that a camera looks at.</summary>
public sealed class FastDepthOfField : Component
{
    public enum RenderTextureSize { ClosestPowerOfTwo, NextPowerOfTwo, PreviousPowerOfTwo }

    /// <summary>
    /// The values go to Draw.Copy as pass numbers, so their order must match the passes of the
    /// shader.
    /// </summary>
    private enum DOFShaderPass { MipmapGeneration, DepthOfField, DepthOfField_Debug }

    public float focusDistance = 10, focusRange = 3, maxTexLOD = 4;
    public RenderTextureSize renderTextureSize;

    /// <summary>Shows how much is blurred.</summary>
    public bool debug;

    private readonly Material dofMaterial = new("Hidden/FastDepthOfField");
    private RenderTexture? dofRenderTexture;

    protected override void Start() => Get<Camera>()!.depthTexture = true;
    protected override void OnEnable() => FastDepthOfFieldManager.Instance.Register(this);
    protected override void OnDisable() => FastDepthOfFieldManager.Instance.Unregister(this);
    /// <summary>
    /// Needed besides OnDisable, whose call has no effect while the manager itself does the
    /// switching.
    /// </summary>
    protected override void OnDestroy() => FastDepthOfFieldManager.Instance.Unregister(this);

    protected override void OnRenderImage(RenderTexture source, RenderTexture target)
    {
        var (width, height) = (Size(source.Width), Size(source.Height));
        // smaller copies of a picture are its blurred ones
        if (dofRenderTexture == null || (dofRenderTexture.Width, dofRenderTexture.Height) != (width, height))
        {
            dofRenderTexture?.Release();
            dofRenderTexture = new RenderTexture(width, height, Format.Rgba8, 0) { Mips = true };
        }
        // With a source of 1920 by 1080 and the closest size, the copy is 2048 by 1024: sx is
        // 1.067, and sy is held at 1 instead of .948. The second pass gets the inverse.
        var (sx, sy) = (MathF.Max((float)width / source.Width, 1), MathF.Max((float)height / source.Height, 1));
        dofMaterial.Set("_UVScale", new Vector4(sx, sy, 0, 0));
        Draw.Copy(source, dofRenderTexture, dofMaterial, (int)DOFShaderPass.MipmapGeneration);
        dofMaterial.Set("_UVScale", new Vector4(1 / sx, 1 / sy, 0, 0));
        dofMaterial.Set("_FocusDistance", focusDistance);
        dofMaterial.Set("_FocusRange", focusRange);
        dofMaterial.Set("_MaxTexLOD", maxTexLOD);
        Draw.Copy(dofRenderTexture, target, dofMaterial, (int)(debug ? DOFShaderPass.DepthOfField_Debug : DOFShaderPass.DepthOfField));
    }

    private int Size(int pixels)
    {
        var next = (int)BitOperations.RoundUpToPowerOf2((uint)pixels);
        // For 1080, next is 2048: 968 pixels up against 56 down gives 1024. A tie, as at 1536,
        // goes up.
        return renderTextureSize switch
        {
            RenderTextureSize.PreviousPowerOfTwo => (int)BitOperations.RoundUpToPowerOf2((uint)pixels / 2),
            RenderTextureSize.NextPowerOfTwo => next,
            _ => next - pixels <= pixels - next / 2 ? next : next / 2,
        };
    }
}
