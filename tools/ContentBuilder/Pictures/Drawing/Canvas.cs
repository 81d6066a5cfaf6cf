using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Pictures.Drawing;

/// <summary>Colours laid over each other, on a grid that is scaled to pixels.</summary>
internal sealed class Canvas(int width, int height, float scale)
{
    /// <summary>Colours times their alpha.</summary>
    private readonly Vector4[] pixels = new Vector4[width * height];


    /// <summary>Pixels for one unit of the grid.</summary>
    public float Scale => scale;

    public Mask Mask(Shape shape) => Drawing.Mask.Of(shape.Moved(Matrix3x2.CreateScale(scale)), width, height);

    public void Fill(Shape shape, Vector3 colour, float alpha = 1) => Fill(Mask(shape), colour, alpha);

    public void Fill(Mask mask, Vector3 colour, float alpha = 1) => Fill(mask, (_, _) => new Vector4(colour, alpha));

    /// <param name="colour">Of a place on the grid.</param>
    public void Fill(Mask mask, Func<float, float, Vector4> colour)
    {
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var cover = mask[x, y];
                if (cover <= 0) continue;
                var paint = colour((x + .5f) / scale, (y + .5f) / scale);
                var alpha = MathF.Min(1, cover) * paint.W;
                ref var pixel = ref pixels[y * width + x];
                pixel = pixel * (1 - alpha) + new Vector4(paint.X, paint.Y, paint.Z, 1) * alpha;
            }
        }
    }

    public Picture Finish() => Finish(1);

    /// <summary>Smaller by a whole number, with the mean of the pixels that fall together.</summary>
    public Picture Finish(int smaller)
    {
        var picture = new Picture(width / smaller, height / smaller);
        for (var y = 0; y < picture.Height; y++)
        {
            for (var x = 0; x < picture.Width; x++) picture[x, y] = Mean(x * smaller, y * smaller, smaller);
        }
        return picture;
    }

    private Vector4 Mean(int left, int top, int side)
    {
        var sum = Vector4.Zero;
        for (var y = top; y < top + side; y++)
        {
            for (var x = left; x < left + side; x++) sum += pixels[y * width + x];
        }
        return sum.W <= 0 ? Vector4.Zero : new Vector4(sum.X / sum.W, sum.Y / sum.W, sum.Z / sum.W, sum.W / (side * side));
    }
}
