namespace Football.Tests;

public class MathsTests
{
    [Fact]
    public void Polynomials_agree_with_the_library()
    {
        for (var x = -20f; x <= 20f; x += 0.013f)
        {
            Assert.Equal(MathF.Sin(x), Maths.Sin(x), 1e-6f);
            Assert.Equal(MathF.Cos(x), Maths.Cos(x), 1e-6f);
            Assert.InRange(Maths.Exp(x) / MathF.Exp(x), 0.99999f, 1.00001f);
            Assert.Equal(MathF.Atan2(MathF.Sin(x), MathF.Cos(x)), Maths.Atan2(MathF.Sin(x), MathF.Cos(x)), 1e-6f);
            Assert.Equal(MathF.Atan2(x, 3), Maths.Atan2(x, 3), 1e-6f);
        }
    }
}
