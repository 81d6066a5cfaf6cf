/*
 * Checks how text splits into rows and fields by joining fields with a bar and rows with a slash.
 */
namespace Career.Tests.Core;

public sealed class CsvTests
{
    /// <summary>
    /// Blank lines give no row and are not taken for the head, quotes may open inside a field, and
    /// an unclosed quote runs to the end of the text.
    /// </summary>
    [Theory]
    [InlineData("a,b\r\nc,d", false, "a|b/c|d")]
    [InlineData("a,b\nc,d\n\n", false, "a|b/c|d")]
    [InlineData("\n\nhead,1\ra,b", true, "a|b")]
    [InlineData("a,,b\n,", false, "a||b/|")]
    [InlineData("\"x,\ny\",z", false, "x,\ny|z")]
    [InlineData("ab\"c,d\"e", false, "abc,de")]
    [InlineData("\"\"\n a , b ", false, " a | b ")]
    [InlineData("a,\"b\nc", false, "a|b\nc")]
    [InlineData("single", true, "")]
    [InlineData("", false, "")]
    public void Text_splits_into_rows_and_fields(string text, bool skipHead, string expected) =>
        Assert.Equal(expected, string.Join("/", Util.ConvertStringToLLS(text, skipHead).Select(row => string.Join("|", row))));
}
