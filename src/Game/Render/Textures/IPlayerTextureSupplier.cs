using static HV.PlayerTextureAtlasData;

namespace HV;

/// <summary>Answers what belongs into each part of an atlas.</summary>
public interface IPlayerTextureSupplier
{
    /// <summary>The picture and the part of it to copy, measured from 0 to 1 from its bottom left.</summary>
    (Texture? Texture, RectF Source)? SupplyPartTexture(PartType part);

    /// <summary>The white cloth below a pattern; for texts, what to print.</summary>
    string SupplyBaseTexture(PartType part);

    Cloth GetClothConfig(PartType part);
    Color? GetColorConfig(PartType part);
    float TextureScale(PartType part);
    RectRotation TextureRotation(PartType part);
}
