/*
 * Checks three small helpers against fixed answers: version text to number, seconds to a short
 * countdown, and engine coordinates to scene coordinates.
 */
namespace Career.Tests.Core;

public sealed class UtilTests
{
    [Theory]
    [InlineData("1.2.3", 10203u)]
    [InlineData("1.2", 10200u)]
    [InlineData("1.2.3.4", 10203u)]
    [InlineData("1.100.0", 20000u)]
    [InlineData("1.x.3", 0u)]
    public void Versions_become_numbers(string text, uint number) => Assert.Equal(number, Util.VersionStrToNum(text));

    /// <summary>
    /// 90061 is one day, one hour, one minute and one second. Without a flag the two largest units
    /// remain, while 125 needs toSecond to show its 05S.
    /// </summary>
    [Theory]
    [InlineData(90061, false, false, "1D 1H")]
    [InlineData(90061, false, true, "1D 1H 1M 01S")]
    [InlineData(3725, false, false, "1H 2M")]
    [InlineData(125, true, false, "2M 05S")]
    [InlineData(125, false, false, "2M")]
    public void Countdowns_are_short(int seconds, bool toSecond, bool all, string text) =>
        Assert.Equal(text, Utils.FormatRemainSeconds(seconds, toSecond, all));

    [Fact]
    public void Engine_turns_look_the_same_in_the_scene()
    {
        // An uneven turn about three axes exposes a swapped or wrongly signed component that a
        // simple one could hide.
        var turn = Quaternion.Normalize(new Quaternion(.2f, -.3f, .5f, .7f));
        var point = new Vector3(1, 2, 3);
        var turnedThenShown = Vector3.Transform(point, turn).ToScene();
        var shownThenTurned = Vector3.Transform(point.ToScene(), turn.ToScene());
        Assert.True(Vector3.Distance(turnedThenShown, shownThenTurned) < 1e-5f);
    }
}
