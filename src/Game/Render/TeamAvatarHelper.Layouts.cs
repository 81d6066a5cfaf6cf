/*
 * Works out where each part of a figure lies on its textures and keeps one layout for each
 * texture. Initialize builds them to suit the device and replaces the blank ones that the
 * properties start with. Logos and numbers are measured once, on a full-size piece of cloth, and
 * Map scales them to wherever that piece lies, so the piece must be in the layout before its
 * marks. Parts that share a place are added from the bottom up, such as skin before gloves and the
 * user's jersey before the numbers.
 */
using static HV.PlayerTextureAtlasData;

namespace HV;

public static partial class TeamAvatarHelper
{
    /// <summary>
    /// The tables of marks below are measured in these spaces; a change here moves and resizes all
    /// marks of that cloth.
    /// </summary>
    private static readonly Vector2 CoatSpace = new(1024, 1024), ShortsSpace = new(1024, 512);

    /// <summary>
    /// A side of zero stays zero at any scale, so the tables leave that side of a logo open.
    /// </summary>
    private static readonly (PartType Part, RectF Place)[] CoatMarks =
    [
        (PartType.FLAG, new(562, 601, 32, 22)),
        (PartType.AD_SHORT_SLEEVE_RIGHT, new(261, 181, 65, 0)), (PartType.AD_SHORT_SLEEVE_LEFT, new(763, 181, 65, 0)),
        (PartType.AD_LONG_SLEEVE_RIGHT, new(261, 511, 65, 0)), (PartType.AD_LONG_SLEEVE_LEFT, new(763, 511, 65, 0)),
    ];

    /// <summary>
    /// The part called LEFT has the greater x here: it covers 528 to 592, and RIGHT covers 464 to
    /// 528. Single and paired digits share the middle line y = 300, from 204 + 96 and 236 + 64.
    /// </summary>
    private static readonly (PartType Part, RectF Place)[] BackNumbers =
    [
        (PartType.TEXTURE_BACK_NUM_SINGLE, new(464, 204, 96, 192)),
        (PartType.TEXTURE_BACK_NUM_LEFT, new(528, 236, 64, 128)), (PartType.TEXTURE_BACK_NUM_RIGHT, new(464, 236, 64, 128)),
    ];

    /// <summary>
    /// On the shorts LEFT has the smaller x, the other way round from the back. The pair spans 604
    /// to 664 with an overlap of 4, around the same middle, 634, as the single digit.
    /// </summary>
    private static readonly (PartType Part, RectF Place)[] ShortsMarks =
    [
        (PartType.AD_SHORTS, new(382, 452, 0, 0)), (PartType.TEXTURE_SHORTS_NUM_SINGLE, new(618, 410, 32, 64)),
        (PartType.TEXTURE_SHORTS_NUM_LEFT, new(604, 410, 32, 64)), (PartType.TEXTURE_SHORTS_NUM_RIGHT, new(632, 410, 32, 64)),
    ];

    private static readonly (PartType Part, RectF Place)[] SockMarks =
        [(PartType.AD_SOCK_LEFT, new(625, 136, 0, 0)), (PartType.AD_SOCK_RIGHT, new(399, 136, 0, 0))];

    public static PlayerTextureAtlasData MainPlayerTextureAltasData { get; private set; } = new();
    public static PlayerTextureAtlasData UI_PlayerTextureAltasData { get; private set; } = new();
    public static PlayerTextureAtlasData PlayerBodyLod1TextureAltasData { get; private set; } = new();
    public static PlayerTextureAtlasData PlayerClothupLod1TextureAltasData { get; private set; } = new();
    public static PlayerTextureAtlasData PlayerClothdownLod1TextureAltasData { get; private set; } = new();
    public static PlayerTextureAtlasData PlayerShoesLod1TextureAltasData { get; private set; } = new();
    public static PlayerTextureAtlasData PlayerEyeLod1TextureAltasData { get; private set; } = new();
    public static PlayerTextureAtlasData PlayerFaceLod1TextureAltasData { get; private set; } = new();

    /// <summary>Skin with a goalkeeper's gloves over it.</summary>
    private static PlayerTextureAtlasData GlovedBody { get; set; } = new();

    /// <summary>Lays out all textures of figures; weak devices get them at half the size, and those without a graphics card shirts and shorts.</summary>
    public static void Initialize()
    {
        var part = Halvorine.NeedDecreaseRTSize() ? 2 : 1;
        // Both reductions add up: a device with little memory that also needs smaller targets gets
        // 512 / 2 = 256 for the coat and 256 by 128 for the shorts. The eye texture and the UI
        // layout keep their size.
        var cloth = (Halvorine.IsLowMemoryDevice() || Loop.Gpu.Info.Software ? 512 : 1024) / part;
        MainPlayerTextureAltasData = MainLayout(part);
        UI_PlayerTextureAltasData = UiLayout();
        PlayerBodyLod1TextureAltasData = Square(512 / part, PartType.BODY_SKIN);
        GlovedBody = Square(512 / part, PartType.BODY_SKIN, PartType.GLOVE);
        PlayerClothupLod1TextureAltasData = CoatLayout(cloth);
        PlayerClothdownLod1TextureAltasData = ShortsLayout(cloth);
        PlayerShoesLod1TextureAltasData = Square(256 / part, PartType.SHOES);
        PlayerEyeLod1TextureAltasData = Square(64, PartType.EYE);
        PlayerFaceLod1TextureAltasData = Square(512 / part, PartType.FACE, PartType.EYEBROW, PartType.BEARD);
    }

    /// <summary>The whole figure on one texture.</summary>
    private static PlayerTextureAtlasData MainLayout(int part)
    {
        // The numbers below are meant for 512 by 1024, and Put divides them: with part 2, FACE at
        // (256, 768) moves to (128, 384) and measures 128 by 128.
        var layout = new PlayerTextureAtlasData { TextureSize = (512 / part, 1024 / part) };
        Put(PartType.CLOTH, 0, 0, 512, 512);
        Put(PartType.SHORTS, 0, 512, 512, 256);
        Put(PartType.BODY_SKIN, 0, 768, 256, 256);
        Put(PartType.GLOVE, 0, 768, 256, 256);
        Put(PartType.FACE, 256, 768, 256, 256);
        // Shoes and eye lie in a corner of the face's square, which runs from (256, 768) to (512,
        // 1024), so they share those pixels with face, eyebrow and beard.
        Put(PartType.SHOES, 448, 960, 64, 64);
        Put(PartType.EYE, 384, 960, 64, 64);
        Put(PartType.EYEBROW, 256, 768, 256, 256);
        Put(PartType.BEARD, 256, 768, 256, 256);
        // over the first rows of the shorts
        layout[PartType.SOCK] = new(0, 512 / part, 512 / part, 97 / part);
        Map(layout, CoatMarks, PartType.CLOTH, CoatSpace);
        // The user's picture spans coat and shorts, 512 + 256 = 768 rows. It is added after the
        // coat's logos but before the numbers and the marks of shorts and socks; CoatLayout keeps
        // the same order.
        Put(PartType.CUSTOM_JERSEY, 0, 0, 512, 768);
        Map(layout, BackNumbers, PartType.CLOTH, CoatSpace);
        Map(layout, ShortsMarks, PartType.SHORTS, ShortsSpace);
        Map(layout, SockMarks, PartType.SHORTS, ShortsSpace);
        Put(PartType.ADD_MAP_FOR_MATCH, 0, 0, 512, 1024);
        return layout;

        void Put(PartType type, float x, float y, float width, float height) => layout[type] = new(x / part, y / part, width / part, height / part);
    }

    private static PlayerTextureAtlasData UiLayout()
    {
        var layout = new PlayerTextureAtlasData { TextureSize = (128, 128), UseCache = true };
        layout[PartType.CLOTH] = new(0, 0, 128, 128);
        Map(layout, CoatMarks, PartType.CLOTH, CoatSpace);
        // The picture is one and a half times as high as the coat, as 768 is to 512 in MainLayout.
        // Its last 64 rows, the shorts, fall past the edge of this texture.
        layout[PartType.CUSTOM_JERSEY] = new(0, 0, 128, 192);
        return layout;
    }

    private static PlayerTextureAtlasData CoatLayout(int size)
    {
        var layout = Square(size, PartType.CLOTH);
        Map(layout, CoatMarks, PartType.CLOTH, CoatSpace);
        layout[PartType.CUSTOM_JERSEY_UP] = new(0, 0, size, size);
        Map(layout, BackNumbers, PartType.CLOTH, CoatSpace);
        return layout;
    }

    private static PlayerTextureAtlasData ShortsLayout(int width)
    {
        var layout = new PlayerTextureAtlasData { TextureSize = (width, width / 2) };
        layout[PartType.SHORTS] = new(0, 0, width, width / 2);
        // The socks take the first half of the rows: at width 512 the scale is .5 both ways, which
        // gives 512 by 128 on a texture of 512 by 256.
        Map(layout, [(PartType.SOCK, new(0, 0, 1024, 256))], PartType.SHORTS, ShortsSpace);
        // as from afar, the user's own kit holds the socks and leaves the marks to be seen
        layout[PartType.CUSTOM_JERSEY_Down] = new(0, 0, width, width / 2);
        Map(layout, [.. ShortsMarks, .. SockMarks], PartType.SHORTS, ShortsSpace);
        return layout;
    }

    private static PlayerTextureAtlasData Square(int size, params PartType[] parts)
    {
        var layout = new PlayerTextureAtlasData { TextureSize = (size, size) };
        // Each part fills the whole square, so the order of the arguments matters: GLOVE follows
        // BODY_SKIN, and eyebrow and beard follow FACE.
        foreach (var part in parts) layout[part] = new(0, 0, size, size);
        return layout;
    }

    /// <summary>Adds marks whose places are given on the full piece of cloth.</summary>
    private static void Map(PlayerTextureAtlasData layout, (PartType Part, RectF Place)[] marks, PartType cloth, Vector2 space)
    {
        var piece = layout[cloth];
        // In MainLayout with part 1 the scale is 512 / 1024 = .5, so the flag at (562, 601) lands
        // at (281, 300.5) and measures 16 by 11. The piece's own place is added too: AD_SHORTS at
        // y 452 lands at 512 + 226 = 738.
        var scale = piece.Size / space;
        foreach (var (part, p) in marks) layout[part] = new(piece.X + p.X * scale.X, piece.Y + p.Y * scale.Y, p.Width * scale.X, p.Height * scale.Y);
    }
}
