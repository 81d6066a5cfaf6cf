using static HV.PlayerTextureAtlasData;

namespace HV;

public partial class ActionPlayerTextureSupplier
{
    /// <summary>Only parts without a size of their own are scaled.</summary>
    public float TextureScale(PartType part) => part switch
    {
        PartType.TEXTURE_BACK_NUM_SINGLE => .7f,
        PartType.TEXTURE_BACK_NUM_LEFT or PartType.TEXTURE_BACK_NUM_RIGHT => .5f,
        PartType.TEXTURE_SHORTS_NUM_SINGLE => .3f,
        PartType.TEXTURE_SHORTS_NUM_LEFT or PartType.TEXTURE_SHORTS_NUM_RIGHT => .2f,
        PartType.AD_SHORTS or PartType.AD_SOCK_LEFT or PartType.AD_SOCK_RIGHT => .3f,
        _ => 1,
    };

    /// <summary>The back lies upside down in the coat's texture, the sleeves sideways.</summary>
    public RectRotation TextureRotation(PartType part) => part switch
    {
        PartType.TEXTURE_BACK_NUM_SINGLE or PartType.TEXTURE_BACK_NUM_LEFT or PartType.TEXTURE_BACK_NUM_RIGHT => RectRotation.R_180,
        PartType.AD_SHORT_SLEEVE_LEFT or PartType.AD_LONG_SLEEVE_LEFT or PartType.AD_SOCK_LEFT => RectRotation.R_270,
        PartType.AD_SHORT_SLEEVE_RIGHT or PartType.AD_LONG_SLEEVE_RIGHT or PartType.AD_SOCK_RIGHT => RectRotation.R_90,
        _ => RectRotation.R_0,
    };
}
