using Schema.Rules;

namespace Schema.Tests.Rules;

public sealed class CsvTextTests
{
    [Theory]
    [InlineData("a,b\r\nc,d", "a|b;c|d")]
    [InlineData("a,,b\n", "a||b")]
    [InlineData("a,b,\n,\n", "a|b|;|")]
    [InlineData("\n\na\n\n\nb\n\n", "a;b")]
    [InlineData("\"x,y\",z", "x,y|z")]
    [InlineData("\"x\ny\",z", "x\ny|z")]
    [InlineData("ab\"c,d\"e", "abc,de")]
    [InlineData("\"\"\n a ", " a ")]
    [InlineData("a,\"b\nc", "a|b\nc")]
    [InlineData("", "")]
    public void Text_becomes_rows_of_cells(string text, string rows) =>
        Assert.Equal(rows, string.Join(';', CsvText.Rows(text, skipHeader: false).Select(r => string.Join('|', r))));

    [Fact]
    public void The_header_is_the_first_line_that_is_not_blank() =>
        Assert.Equal("1", Assert.Single(CsvText.Rows("\nid\n1\n", skipHeader: true))[0]);
}
