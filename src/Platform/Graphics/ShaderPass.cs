namespace Platform;

public enum Cull { Back, Front, None }

/// <summary>How one pass of a shader meets the picture.</summary>
public sealed record ShaderPass(int Queue, Blend Blend = Blend.Replace, bool DepthWrite = true, bool DepthTest = true, Cull Cull = Cull.Back)
{
    /// <summary>Every pixel takes this pass only once a frame.</summary>
    public bool Once { get; init; }

    /// <summary>The material's _BlendSrcMode and _BlendDstMode decide.</summary>
    public bool BlendByMaterial { get; init; }
}
