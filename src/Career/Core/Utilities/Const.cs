/*
 * Holds asset paths and atlas names as constants, which are compiled into the code that uses them.
 */
namespace HV;

public static class Const
{
    public const string SkipMatchBtnPath = "Assets/GameData/UI/GUI/SkipMatchBtn.prefab";
    public const string RestoreStaminaBtnPath = "Assets/GameData/UI/GUI/btn_video_restore_stamina.prefab";
    public const string BoostMoraleBtnPath = "Assets/GameData/UI/GUI/btn_video_boost_morale.prefab";
    public const string SpriteAtlas2DTexture = "2DTexture";
    /// <summary>
    /// Equal to SpriteAtlas2DTexture, so both names lead to the same atlas.
    /// </summary>
    public const string SpriteAtlas2DTextureNew = "2DTexture";
    public const string NationIcons = "NationIcons";
    /// <summary>
    /// Ends in a slash, so a file name can follow directly.
    /// </summary>
    public const string SoundRoot = "Assets/GameData/Sound/sound/";
    public const string CommentatorSoundRoot = "Assets/GameData/Sound/Commentator/";
}
