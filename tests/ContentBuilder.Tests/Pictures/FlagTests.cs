/*
 * Paints flags and compares the colour at three places of each with the expected one. The places
 * are shares of width and height, so the rows hold for any picture size.
 */
using System.Numerics;
using ContentBuilder.Geometry;
using ContentBuilder.Pictures;

namespace ContentBuilder.Tests.Pictures;

public class FlagTests
{
    /// <summary>Places in shares of the flag and the colours that belong there.</summary>
    [Theory]
    [InlineData("Germany", .5, .1, 0x000000, .5, .5, 0xDD0000, .5, .9, 0xFFCC00)]
    [InlineData("Italy", .1, .5, 0x008C45, .5, .5, 0xF4F9FF, .9, .5, 0xCD212A)]
    [InlineData("Ireland", .1, .5, 0x169B62, .5, .5, 0xFFFFFF, .9, .5, 0xFF883E)]
    [InlineData("Ivory_Coast", .1, .5, 0xFF8200, .5, .5, 0xFFFFFF, .9, .5, 0x009A44)]
    [InlineData("Netherlands", .5, .1, 0xAE1C28, .5, .5, 0xFFFFFF, .5, .9, 0x21468B)]
    [InlineData("Japan", .1, .1, 0xFFFFFF, .5, .5, 0xBC002D, .5, .9, 0xFFFFFF)]
    [InlineData("Czech_Republic", .1, .5, 0x11457E, .9, .2, 0xFFFFFF, .9, .8, 0xD7141A)]
    [InlineData("South_Korea", .5, .32, 0xCD2E3A, .5, .68, 0x0047A0, .05, .5, 0xFFFFFF)]
    [InlineData("South_Africa", .05, .5, 0x000000, .9, .5, 0x007749, .9, .1, 0xE03C31)]
    [InlineData("United_Kingdom", .5, .5, 0xC8102E, .3, .08, 0x012169, .37, .5, 0xC8102E)]
    public void Colours_lie_where_they_belong(string flag, float x1, float y1, int colour1, float x2, float y2, int colour2, float x3, float y3, int colour3)
    {
        var picture = FlagPaint.Paint(flag).Finish();
        foreach (var (x, y, colour) in new[] { (x1, y1, colour1), (x2, y2, colour2), (x3, y3, colour3) })
        {
            // Shares must stay below 1 to hit a pixel. y counts from the top: Germany's black is
            // looked for at .1 and its gold at .9.
            var seen = picture[(int)(x * picture.Width), (int)(y * picture.Height)];
            // The tolerance is small: one channel that is off by 12 of 255 gives .047 and passes,
            // 13 gives .051 and fails. Transparency is not compared.
            Assert.True(Vector3.Distance(new(seen.X, seen.Y, seen.Z), Colours.Rgb(colour)) < .05f, $"{flag} shows {seen} at {x}, {y}.");
        }
    }
}
