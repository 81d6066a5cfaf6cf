namespace Platform;

/// <summary>A solid material whose _Color loses alpha is drawn blended; at 0 it isn't drawn.</summary>
public static class Fade
{
    public static float Of(Material material, PropertyBlock? block)
    {
        if (material.Shader.Passes[0].Blend != Blend.Replace) return 1;
        if ((block != null && block.TryGet(PropertyNames.Color, out var value)) || material.Values.TryGet(PropertyNames.Color, out value))
            return Math.Clamp(value.Numbers.W, 0, 1);
        return 1;
    }
}
