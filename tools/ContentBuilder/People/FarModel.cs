using ContentBuilder.Geometry;
using Platform;

namespace ContentBuilder.People;

/// <summary>The whole figure as one mesh with one texture, into which the game paints all parts.</summary>
public static class FarModel
{
    // blocks of the 512 x 1024 atlas
    private static readonly RectF Coat = new(0, 0, 512, 512), Shorts = new(0, 512, 512, 256), Skin = new(0, 768, 256, 256),
        Face = new(256, 768, 256, 256), Boots = new(448, 960, 64, 64), Eyes = new(384, 960, 64, 64);

    public static Mesh Build(string name, Figure figure)
    {
        var all = new Surface();
        Add(figure.Coat, Coat);
        Add(figure.Shorts, Shorts);
        Add(figure.Socks, Shorts);
        Add(figure.Skin, Skin);
        Add(figure.Face, Face);
        Add(figure.Boots, Boots);
        Add(figure.Eyes, Eyes);
        return new ModelBuilder().Add(all).Build(name);

        void Add(Surface part, RectF block) =>
            all.Append(part, uv => new((block.X + uv.X * block.Width) / 512, (block.Y + uv.Y * block.Height) / 1024));
    }
}
