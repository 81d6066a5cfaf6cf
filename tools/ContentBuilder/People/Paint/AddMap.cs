using ContentBuilder.Geometry;

namespace ContentBuilder.People;

/// <summary>Shading laid over the far model's finished atlas: twice its grey times the colour, so that folds still read from the stands.</summary>
public static class AddMap
{
    private const float Strength = .12f;

    public static Picture Paint(Picture coat, Picture shorts) => Picture.Paint(512, 1024, (x, y) =>
    {
        // socks cover the first rows of the shorts' block
        var cloth = y < 512 ? coat[x * 2, y * 2].X : y is >= 609 and < 768 ? shorts[x * 2, (y - 512) * 2].X : ClothPaint.White;
        var grey = .5f * (1 + (cloth / ClothPaint.White - 1) * Strength);
        return new(grey, grey, grey, 1);
    });
}
