/*
 * Checks how names, shirt numbers and pictures are chosen among the user's edits, external data
 * packets and the game's stock values. The constructor points the static data and save folders to
 * a temporary one, and Dispose puts the old data folder back. Packet writes a record under
 * ExternalData, ExternalDataPacketManager.Load reads the packets, and the Editable objects or
 * LoadName then show which source wins.
 */
using ExternalDataPacketProto;
using Google.Protobuf;

namespace Career.Tests.Core;

public sealed class EditTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("halvorine").FullName;
    private readonly string oldData = Device.DataFolder;

    public EditTests()
    {
        Loop.Reset();
        Device.DataFolder = folder;
        PlayerSetting.Savepath = Path.Combine(folder, "save");
        Directory.CreateDirectory(PlayerSetting.Savepath);
    }

    /// <summary>
    /// SaveWriter must finish before the folder goes, or a write still under way could meet a
    /// folder that is being deleted.
    /// </summary>
    public void Dispose()
    {
        Loop.Reset();
        SaveWriter.Finish(TimeSpan.FromMinutes(2));
        Device.DataFolder = oldData;
        Directory.Delete(folder, true);
    }

    [Fact]
    public void A_users_edit_wins_over_packets_and_packets_over_the_games_own_name()
    {
        // Packet a wins for team 7 over Second from b. Version 1999 is still read while 2000 is
        // not, so team 9 keeps Stock. Cup 5 is stored under 10005, league 5 under 5.
        Packet("a", 1001, new ExternalDataPacket { TeamName = { [7] = "First" }, CompetitionName = { [5] = "League", [10005] = "Cup" } });
        Packet("b", 1999, new ExternalDataPacket { TeamName = { [7] = "Second", [8] = "Eight" } });
        Packet("c", 2000, new ExternalDataPacket { TeamName = { [9] = "Too new" } });
        ExternalDataPacketManager.Load();
        var (seven, eight, nine) = (Team(7), Team(8), Team(9));
        Assert.Equal("First Eight Stock", $"{seven.Value} {eight.Value} {nine.Value}");
        Assert.Equal("League", ExternalDataPacketManager.LoadName(ArchivesType.League, 5));
        Assert.Equal("Cup", ExternalDataPacketManager.LoadName(ArchivesType.Cup, 5));

        seven.Value = "Mine";
        // The edit goes through the file and back: CheckDirtyFlag hands it over, Finish waits for
        // the write, Load reads it again.
        ExternalDataArchives.CheckDirtyFlag();
        SaveWriter.Finish(TimeSpan.FromMinutes(2));
        ExternalDataArchives.Load();
        Assert.Equal("Mine", seven.Value);
        seven.Reset();
        Assert.Equal("First", seven.Value);
    }

    [Theory]
    [InlineData("7", "7")]
    [InlineData("99", "99")]
    [InlineData("100", "10")]
    [InlineData("-5", "10")]
    [InlineData("", "10")]
    public void Only_one_or_two_digits_make_a_shirt_number(string stored, string shown)
    {
        // Other shapes give way to the third argument: 100 has three digits, -5 a sign, and both
        // show 10.
        var number = new EditableCoatNumber(20001, 300, "10") { Value = stored };
        Assert.Equal(shown, number.Value);
    }

    [Fact]
    public void A_picture_is_found_by_its_place_in_the_packet()
    {
        var png = Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==");
        Packet("a", 1001, new ExternalDataPacket { TeamIcon = { 7 } });
        // Two bytes, a four-byte length and three four-byte offsets make 18. The first two offsets
        // point to the zero at 18, an empty list; the third points to 22, where the length 12
        // precedes three numbers, and the picture's bytes start at 38.
        var head = 6 + 4 * 3;
        using (var file = new BinaryWriter(File.Create(Path.Combine(folder, "ExternalData", "a", "TextureData.dat"))))
        {
            file.Write((short)1);
            file.Write(12);
            foreach (var at in new[] { head, head, head + 4 }) file.Write(at);
            file.Write(0);
            file.Write(12);
            foreach (var value in new[] { 7, 0, png.Length }) file.Write(value);
            file.Write(png);
        }
        ExternalDataPacketManager.Load();
        Assert.Equal(png, ExternalDataPacketManager.LoadPath(ArchivesType.Team, 7));
        Assert.True(new EditableSpirit(ArchivesType.Team, 7, "none", "none").MakeImage(sprite => Assert.Equal(1, sprite!.Texture.Width)));
    }

    [Fact]
    public void A_stored_picture_of_any_size_is_shown_small_and_a_damaged_one_gives_way_and_is_told()
    {
        _ = MonoHelper.Instance;
        var large = Screenshot.Png(new Texture2D(1000, 500, new byte[1000 * 500 * 4]));
        // Without its last 60 bytes the second file cannot be read as a picture and is renamed to
        // 8.dat.damaged1.
        foreach (var (id, file) in new[] { (7, large), (8, large[..^60]) })
        {
            Util.SaveImage(ExternalDataArchives.CalculateImageSavePath(ArchivesType.Team, id), file);
            ExternalDataArchives.SavePath(ArchivesType.Team, id);
        }
        var badge = new EditableSpirit(ArchivesType.Team, 7, "none", "none");
        Sprite? first = null;
        Assert.True(badge.MakeImage(sprite => first = sprite));
        // The longer side shrinks to 256 and the other in proportion: 500 * 256 / 1000 = 128.
        Assert.Equal((256, 128), (first!.Texture.Width, first.Texture.Height));
        badge.MakeImage(sprite => Assert.Same(first, sprite));

        Assert.False(new EditableSpirit(ArchivesType.Team, 8, "none", "none").MakeImage(Assert.Null));
        Loop.Tick(.1f);
        Assert.True(PlayerSetting.Troubles.TryTake(out var trouble) && trouble == SaveTrouble.PictureRefused);
        Assert.Equal(["7.dat", "8.dat.damaged1"], Directory.GetFiles(Path.Combine(PlayerSetting.Savepath, "Team")).Select(Path.GetFileName).Order());
    }

    /// <summary>A damaged picture is set aside when it is read.</summary>
    [Fact]
    public void No_more_pictures_are_read_ahead_than_are_kept()
    {
        const int kits = 20, kept = 16;
        _ = MonoHelper.Instance;
        for (var team = 1; team <= kits; team++)
        {
            var path = ExternalDataArchives.CalculateImageSavePath(ArchivesType.Team, team, ArchivesDetailType.HomeJersey);
            // A single byte is no picture, so a read renames the file and Read can count the
            // attempts.
            Util.SaveImage(path, [1]);
            ExternalDataArchives.SaveDetailInfo(ArchivesType.Team, team, ArchivesDetailType.HomeJersey, path);
        }
        EditedTextures.ReadAhead();
        var folder = Path.Combine(PlayerSetting.Savepath, "Team", "HomeJersey");
        int Read() => Directory.GetFiles(folder, "*.damaged*").Length;
        for (var wait = 0; wait < 3000 && Read() < kept; wait++)
        {
            Thread.Sleep(10);
            Loop.Tick(.1f);
        }
        // A seventeenth read would need time to show, so give it some before the final count.
        Thread.Sleep(100);
        Loop.Tick(.1f);
        Assert.Equal(kept, Read());
    }

    /// <summary>
    /// The first case claims 2,147,483,647 bytes of offsets. The second has one offset, 10, and the
    /// list at byte 10 claims that length. Names come from the other file and still load.
    /// </summary>
    [Theory]
    [InlineData(new byte[] { 1, 0, 255, 255, 255, 127 })]
    [InlineData(new byte[] { 1, 0, 4, 0, 0, 0, 10, 0, 0, 0, 255, 255, 255, 127 })]
    public void Senseless_lengths_mean_no_pictures(byte[] textures)
    {
        Packet("a", 1001, new ExternalDataPacket { TeamIcon = { 7 }, TeamName = { [7] = "Named" } });
        File.WriteAllBytes(Path.Combine(folder, "ExternalData", "a", "TextureData.dat"), textures);
        ExternalDataPacketManager.Load();
        Assert.False(ExternalDataPacketManager.Contains(ArchivesType.Team, 7));
        Assert.Equal("Named", Team(7).Value);
    }

    private static EditableName Team(int id) => new(ArchivesType.Team, id, "Stock", "");

    /// <summary>
    /// The file holds the version in four bytes, then the protobuf record. It has to be written
    /// before Load is called.
    /// </summary>
    private void Packet(string name, int version, ExternalDataPacket record)
    {
        var packet = Directory.CreateDirectory(Path.Combine(folder, "ExternalData", name)).FullName;
        File.WriteAllBytes(Path.Combine(packet, "ExternalData.dat"), [.. BitConverter.GetBytes(version), .. record.ToByteArray()]);
    }
}
