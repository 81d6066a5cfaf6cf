using Platform.Desktop;
using static HV.PlayerTextureAtlasData;

namespace Playthrough;

/// <summary>What only a drawn picture shows.</summary>
public sealed class PictureTests : IDisposable
{
    private readonly DesktopTest host = DesktopTest.Pictures(64, 64);

    public PictureTests() => Template.Use(typeof(PlayerRender).Assembly);

    public void Dispose() => host.Dispose();

    [PictureFact]
    public void A_name_is_printed_in_its_place_in_the_colour_of_each_team()
    {
        var layout = new PlayerTextureAtlasData { TextureSize = (128, 64), [PartType.NAME_BACK] = new(0, 0, 64, 64) };
        foreach (var (ink, channel) in new[] { (new Color(1, 0, 0), 0), (new Color(0, 0, 1), 2) })
        {
            var pixels = Loop.Gpu.Read(PlayerAppearanceTool2021.CombinePlayerTexture(layout, new Name(ink)));
            var inked = Enumerable.Range(0, 128 * 64).Where(i => pixels[i * 4 + channel] > 200 && pixels[i * 4 + 1] < 60).ToList();
            Assert.InRange(inked.Count, 300, 64 * 64 / 2);
            Assert.All(inked, static i => Assert.True(i % 128 < 64));
        }
    }

    private sealed class Name(Color ink) : IPlayerTextureSupplier
    {
        public (Texture? Texture, RectF Source)? SupplyPartTexture(PartType part) => (null, new(0, 0, 1, 1));
        public string SupplyBaseTexture(PartType part) => "HOLM";
        public Cloth GetClothConfig(PartType part) => default;
        public Color? GetColorConfig(PartType part) => ink;
        public float TextureScale(PartType part) => 1;
        public RectRotation TextureRotation(PartType part) => RectRotation.R_0;
    }
}
