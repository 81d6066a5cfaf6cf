/*
 * Makes the world's tables in a temporary folder and runs the checks on them, first as made and
 * then with one table broken at a time. The fixture Tables runs the step once, and the tests of
 * the class share its folder. A test that changes a file must therefore put it back before it
 * ends. The last test makes the tables again under another culture and compares the bytes.
 */
using System.Globalization;
using ContentBuilder.World;

namespace ContentBuilder.Tests.World;

/// <summary>The made tables hold together, and the check notices when they don't.</summary>
public sealed class WorldCheckTests(WorldCheckTests.Tables tables) : IClassFixture<WorldCheckTests.Tables>
{
    private const string Folder = "Assets/GameData/excels/";

    public sealed class Tables : IDisposable
    {
        /// <summary>
        /// Initialisers run before the constructor's body, so the folder exists when the step
        /// writes into it.
        /// </summary>
        public string Content { get; } = Directory.CreateTempSubdirectory("world").FullName;

        public Tables() => new WorldStep().Run(Content, Content);

        public void Dispose() => Directory.Delete(Content, true);
    }

    [Fact]
    public void The_made_tables_have_no_faults() => Assert.Empty(Check.Tables(ProjectRoot.Path, tables.Content));

    /// <summary>
    /// Each row names a table, a text in it, its replacement and a part of the expected message. An
    /// empty fault stands for deleting the whole file. The ability row shows the check's tolerance
    /// exceeded: 80 stands where 82 was made.
    /// </summary>
    [Theory]
    [InlineData("gamedata/ClubPlayer.csv", "20101,110101,", "20101,110201,", "player in several clubs: 110201")]
    [InlineData("gamedata/ClubPlayer.csv", "20101,110101,", "20101,199999,", "Velmora Athletic: player 199999 is missing")]
    [InlineData("gamedata/Teams.csv", "Velmora Athletic,VEL,West,82", "Velmora Athletic,VEL,West,80", "Velmora Athletic: ability 80")]
    [InlineData("gamedata/League_new.csv", "Velmora Athletic,", "Velmora,", "unknown club Velmora")]
    [InlineData("gamedata/MasterLeague/League_variant.csv", ",18,0,16", ",18,0,17", "England_A: 2 clubs go down, 3 come up")]
    [InlineData("gamedata/MasterLeague/Fixtures/England_B.csv", "England_Cup", "Spain_Cup", "0 days for 5 rounds of England_Cup")]
    [InlineData("gamedata/WorldCupGroups.csv", "2022,worldCup,worldCup,\"England,", "2022,worldCup,worldCup,\"Atlantis,", "unknown team Atlantis")]
    [InlineData("gamedata/strings.csv", "ClubWorldCup,Planet Cup,", "ClubWorldCup,,", "ClubWorldCup isn't given in all languages")]
    [InlineData("teamAvatar/21101.csv", "jersey_up_white", "", "")]
    public void A_broken_table_is_noticed(string table, string text, string broken, string fault)
    {
        var path = Path.Combine(tables.Content, Folder, table);
        var whole = File.ReadAllText(path);
        // If the made tables change and the text is gone, Replace would do nothing; this fails
        // first and shows that the row is out of date.
        Assert.Contains(text, whole);
        try
        {
            if (fault.Length == 0) File.Delete(path);
            else File.WriteAllText(path, whole.Replace(text, broken));
            Assert.Contains(Check.Tables(ProjectRoot.Path, tables.Content), f => f.Contains(fault.Length == 0 ? "kit 21101 is missing" : fault));
        }
        finally
        {
            // Runs after a failed assertion too, and brings back a deleted file, since the other
            // tests read the same folder.
            File.WriteAllText(path, whole);
        }
    }

    /// <summary>This folder holds tables only, so every shirt and face that they name must be missed.</summary>
    [Theory]
    [InlineData("clothup/jersey_up_white2.png")]
    [InlineData("face/face_african.png")]
    public void A_missing_asset_is_noticed(string texture) =>
        Assert.Contains(Check.Assets(ProjectRoot.Path, tables.Content), f => f.Contains(texture));

    /// <summary>Ids and abilities end up in saves, so no machine may make other tables.</summary>
    [Fact]
    public void Tables_have_the_same_bytes_under_any_culture()
    {
        var here = CultureInfo.CurrentCulture;
        // The constructor has already filled this folder under the usual culture; Write then
        // replaces the tables.
        using var other = new Tables();
        try
        {
            // Turkish has its own rules for the case of i and writes a decimal comma, so text made
            // without a fixed culture would differ.
            CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("tr-TR");
            // A new world instead of FootballWorld.Instance, so that its values are also computed
            // under this culture and not just written.
            WorldStep.Write(new FootballWorld(), other.Content);
        }
        finally
        {
            CultureInfo.CurrentCulture = here;
        }
        var files = Directory.GetFiles(tables.Content, "*", SearchOption.AllDirectories);
        // A table absent from the second folder fails as well, because reading it throws.
        Assert.All(files, f => Assert.Equal(File.ReadAllBytes(f), File.ReadAllBytes(Path.Combine(other.Content, Path.GetRelativePath(tables.Content, f)))));
    }
}
