using static HV.PlayerTextureAtlasData;

namespace HV;

public static partial class PlayerAppearanceTool2021
{
    private static readonly RectF Whole = new(0, 0, 1, 1);

    private static void PaintPart(PartType part, RectF block, (Texture? Texture, RectF Source) source,
        IPlayerTextureSupplier supplier, Func<string, Texture?> load)
    {
        if (source.Texture is not { } texture) return;
        var pixels = source.Source.Size * texture.Size;
        var place = part == PartType.FLAG ? Fit(block, pixels) : Place(block, pixels, supplier.TextureScale(part));
        var turn = supplier.TextureRotation(part);
        if (turn != RectRotation.R_0) Draw.Push(About(place.Center, turn));
        if (part >= PartType.CLOTH) RenderColor1Color2(supplier.GetClothConfig(part), texture, supplier.SupplyBaseTexture(part), place, load);
        else Draw.Texture(texture, place, source.Source, TintOf(part, supplier), IsSolid(part) ? Blend.Replace : Blend.Over);
        if (turn != RectRotation.R_0) Draw.Pop();
    }

    /// <summary>Nothing below shows through, and software drivers are four times as fast when they needn't look.</summary>
    private static bool IsSolid(PartType part) => part is PartType.FACE or PartType.BODY_SKIN or PartType.EYE or PartType.SHOES;

    /// <summary>A block without width or height is the middle of the part, which keeps its proportions.</summary>
    private static RectF Place(RectF block, Vector2 pixels, float scale)
    {
        if (block is { Width: not 0, Height: not 0 }) return block;
        var size = block switch
        {
            { Width: 0, Height: 0 } => pixels * scale,
            { Width: 0 } => new Vector2(pixels.X / pixels.Y * block.Height, block.Height),
            _ => new Vector2(block.Width, pixels.Y / pixels.X * block.Width),
        };
        return new(block.X - size.X / 2, block.Y - size.Y / 2, size.X, size.Y);
    }

    /// <summary>Crests may be of any shape and must not be stretched into that of a flag.</summary>
    private static RectF Fit(RectF block, Vector2 pixels)
    {
        var size = pixels * MathF.Min(block.Width / pixels.X, block.Height / pixels.Y);
        return new(block.Center.X - size.X / 2, block.Center.Y - size.Y / 2, size.X, size.Y);
    }

    /// <summary>Draws the texture's part in the middle of a point at its own size.</summary>
    public static void DrawTextureAtCenterPoint(Vector2 point, (Texture Texture, RectF Source) source, float scale, Material? material = null) =>
        Draw.Texture(source.Texture, Place(new(point.X, point.Y, 0, 0), source.Source.Size * source.Texture.Size, scale), source.Source, material);

    private static Matrix4x4 About(Vector2 middle, RectRotation turn) =>
        Matrix4x4.CreateRotationZ((int)turn * MathF.PI / 180, new Vector3(middle, 0));

    private static Material? TintOf(PartType part, IPlayerTextureSupplier supplier)
    {
        if (part is <= PartType.NEED_CHANGE_COLOR or > PartType.TEXT || supplier.GetColorConfig(part) is not { } tint) return null;
        var material = new Material("Legacy Shaders/Particles/Alpha Blended");
        material.Set("_TintColor", tint);
        return material;
    }

    /// <summary>Dyes a piece of cloth: the pattern says where its two colours go.</summary>
    private static void RenderColor1Color2(Cloth piece, Texture pattern, string basePath, RectF place, Func<string, Texture?> load)
    {
        if (piece is { MainColor: null, AuxilColor: null } || load(basePath) is not { } white)
        {
            Draw.Texture(pattern, place, Whole, null, Blend.Replace);
            return;
        }
        var material = new Material("Hv/ApplyColor1Color2");
        material.Set("_AlphaTex", pattern);
        material.Set("_Color1", piece.MainColor ?? Color.Clear);
        material.Set("_Color2", piece.AuxilColor ?? Color.Clear);
        Draw.Texture(white, place, Whole, material, Blend.Replace);
    }
}
