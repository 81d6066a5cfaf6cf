namespace Game.Tests;

/// <summary>Whom the assemblies really use, whatever else their project files allow.</summary>
public sealed class ReferenceTests
{
    [Theory]
    [InlineData(typeof(GameData), "Platform, Schema")]
    [InlineData(typeof(GameStart), "Career, Football, Platform, Schema")]
    public void Careers_know_no_game_and_the_game_neither_window_nor_graphics_library(Type member, string known)
    {
        // stored records and messages are classes of these
        string[] always = ["System.", "Google."];
        var used = member.Assembly.GetReferencedAssemblies().Select(static other => other.Name!)
            .Where(name => !always.Any(start => name.StartsWith(start, StringComparison.Ordinal)));
        Assert.Equal(known, string.Join(", ", used.Order()));
    }
}
