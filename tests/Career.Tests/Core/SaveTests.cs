/*
 * Checks that saves survive damaged, missing, locked and unwritable files. Start begins a run in a
 * temporary folder by adding PlayerSetting and ticking once, which loads the profile.
 * SaveAndRestart plays a whole cycle: a tick hands changed data to SaveWriter, Finish waits for
 * the files, Loop.Reset ends the run, the test may harm the files, and Start loads them again.
 * Player data, careers and edits have two copies, and the choice of which to harm decides the path
 * of recovery.
 */
namespace Career.Tests.Core;

public sealed class SaveTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("halvorine").FullName;
    /// <summary>
    /// Field initialisers run before the constructor body, so this holds the folder from before
    /// Start changes it.
    /// </summary>
    private readonly string oldData = Device.DataFolder;

    public SaveTests()
    {
        Loop.Reset();
        Start();
    }

    /// <summary>
    /// The loop is reset first, then the writer finishes, and after that the folder can be deleted
    /// without a write under way.
    /// </summary>
    public void Dispose()
    {
        Loop.Reset();
        SaveWriter.Finish(TimeSpan.FromMinutes(2));
        Device.DataFolder = oldData;
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// The main copy bears the 2 in its name; player.dat is the backup.
    /// </summary>
    private string Main => Path.Combine(folder, "save", "player2.dat");
    private string Backup => Path.Combine(folder, "save", "player.dat");
    private string Edits => Path.Combine(folder, "save", "external.dat");

    private void Start()
    {
        Device.DataFolder = folder;
        PlayerSetting.Savepath = Path.Combine(folder, "save");
        new SceneObject("settings").Add<PlayerSetting>();
        Loop.Tick(.016f);
    }

    /// <summary>
    /// The action runs when the files are written and no run is active, so no save can overwrite
    /// what it does to them.
    /// </summary>
    private void SaveAndRestart(Action? between = null)
    {
        Loop.Tick(.6f);
        Assert.True(SaveWriter.Finish(TimeSpan.FromMinutes(2)));
        Loop.Reset();
        between?.Invoke();
        Start();
    }

    [Fact]
    public void A_first_start_fills_the_save_and_keeps_two_equal_copies()
    {
        Assert.Equal(10, EasySave.GetInt("open_ML"));
        Assert.Equal(Device.Version, VersionData.InstallVersion);
        SaveAndRestart(() => Assert.Equal(File.ReadAllBytes(Main), File.ReadAllBytes(Backup)));
        Assert.Equal(10, EasySave.GetInt("open_ML"));
    }

    [Theory]
    [InlineData("empty")]
    [InlineData("cut")]
    [InlineData("foreign")]
    [InlineData("changed")]
    [InlineData("missing")]
    public void The_backup_answers_for_a_damaged_save_which_is_kept(string damage)
    {
        EasySave.SetInt("goals", 7);
        ExternalDataArchives.SaveName(ArchivesType.Team, 1, "Rovers");
        SaveAndRestart(() =>
        {
            Damage(Main, damage);
            Damage(Edits, damage);
        });
        Assert.Equal((7, "Rovers"), (EasySave.GetInt("goals"), ExternalDataArchives.LoadName(ArchivesType.Team, 1)));
        SaveAndRestart(() => Assert.Equal(File.ReadAllBytes(Backup), File.ReadAllBytes(Main)));
        // Main and Edits leave one file each set aside; a missing file leaves none.
        Assert.Equal(damage == "missing" ? 0 : 2, Directory.GetFiles(Path.GetDirectoryName(Main)!, "*.damaged*").Length);
    }

    [Fact]
    public void With_both_copies_damaged_the_game_starts_afresh_and_keeps_them()
    {
        EasySave.SetInt("goals", 7);
        SaveAndRestart(() =>
        {
            Damage(Main, "cut");
            Damage(Backup, "foreign");
        });
        Assert.False(EasySave.HasInt("goals"));
        Assert.Equal(2, Directory.GetFiles(Path.GetDirectoryName(Main)!, "*.damaged*").Length);
    }

    [Fact]
    public void Careers_come_back_each_from_its_own_file()
    {
        LocalArchivesManager.GetMLArchive("career").Data.CurrentYear = 2031;
        LocalArchivesManager.CreateNationalArchive("cup").data.CupId = 1;
        LocalArchivesManager.CreateNationalArchive("cup").data.CupId = 2;
        SaveAndRestart(() =>
        {
            Damage(ArchiveFile("ML", "career.dat"), "cut");
            // The two archives asked for as cup have files of their own. With cup.dat gone and
            // career.dat cut, second copies must answer, and the stray file must not stop the
            // load.
            File.Delete(ArchiveFile("National", "cup.dat"));
            File.WriteAllText(ArchiveFile("Static", "Thumbs.db"), "stray");
        });
        Assert.Equal(2031, LocalArchivesManager.GetMLArchive("career").Data.CurrentYear);
        Assert.Equal([1, 2], LocalArchivesManager.AllNationalLocalArchives.Select(a => a.data.CupId).Order());
    }

    [Fact]
    public void A_file_that_cannot_be_written_is_tried_again_and_holds_up_no_other()
    {
        var blocked = ArchiveFile("ML", "blocked.dat");
        // Data goes to a .tmp file first, so a directory of that name makes the write fail.
        Directory.CreateDirectory(blocked + ".tmp");
        LocalArchivesManager.GetMLArchive("blocked").Data.CurrentYear = 1;
        LocalArchivesManager.GetMLArchive("free").Data.CurrentYear = 2;
        Loop.Tick(.6f);
        SaveWriter.Finish(TimeSpan.FromMinutes(2));
        Assert.True(File.Exists(ArchiveFile("ML", "free.dat")));
        Assert.False(File.Exists(blocked));

        Directory.Delete(blocked + ".tmp");
        _ = MonoHelper.Instance;
        // Nothing has changed the archive since the failure, so these ticks must bring the new
        // attempt by themselves.
        for (var i = 0; i < 3; i++) Loop.Tick(.6f);
        SaveWriter.Finish(TimeSpan.FromMinutes(2));
        Assert.True(File.Exists(blocked));
    }

    /// <summary>On a full disk that would take the room of all other saves.</summary>
    [Fact]
    public void A_file_that_cannot_be_written_leaves_nothing_unfinished_behind()
    {
        var blocked = ArchiveFile("ML", "blocked.dat");
        // The directory now has the final name, so the .tmp file can be written but not moved into
        // place. SystemException covers both IOException and UnauthorizedAccessException.
        Directory.CreateDirectory(blocked);
        Assert.ThrowsAny<SystemException>(() => SaveWriter.WriteNow(blocked, new byte[1000]));
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(blocked)!));
    }

    [Fact]
    public void A_file_that_another_program_holds_for_a_moment_is_saved_when_it_is_free()
    {
        SaveAndRestart();
        _ = MonoHelper.Instance;
        EasySave.SetInt("goals", 7);
        using (new FileStream(Main + ".tmp", FileMode.Create, FileAccess.Write, FileShare.None))
        {
            Loop.Tick(.6f);
            // no longer than the first attempts take, so that a busy machine has time for the others
            Assert.False(SaveWriter.Finish(TimeSpan.FromMilliseconds(60)));
        }
        Assert.True(SaveWriter.Finish(TimeSpan.FromMinutes(2)));
        Loop.Tick(.1f);
        Assert.False(PlayerSetting.Troubles.TryTake(out _));
        // Without the backup, 7 can come from nowhere but the file that was held up.
        SaveAndRestart(() => File.Delete(Backup));
        Assert.Equal(7, EasySave.GetInt("goals"));
    }

    [Fact]
    public void An_interrupted_match_goes_only_when_its_result_could_be_written()
    {
        string[] copies = [ArchiveFile("ML", "career.dat"), ArchiveFile("ML", "career.bk")];
        var match = new MatchSnapshot(enable: true, "cup");
        SaveWriter.WriteNow(match.FilePath, [1]);
        // Neither copy of the result can be written now, so the match must stay.
        foreach (var copy in copies) Directory.CreateDirectory(copy + ".tmp");
        Settle();
        Assert.True(File.Exists(match.FilePath));
        // one copy is enough
        Directory.Delete(copies[1] + ".tmp");
        Settle();
        Assert.False(File.Exists(match.FilePath));

        // The result is queued before the deletion, which depends on whether that result was
        // written.
        void Settle()
        {
            SaveWriter.Write(new SaveJob([1], copies, static () => { }));
            match.Delete();
            Assert.True(SaveWriter.Finish(TimeSpan.FromMinutes(2)));
        }
    }

    [Fact]
    public void Saves_go_on_when_their_folder_was_deleted()
    {
        LocalArchivesManager.GetMLArchive("career").Data.CurrentYear = 2031;
        SaveAndRestart();
        Loop.Tick(.6f);
        SaveWriter.Finish(TimeSpan.FromMinutes(2));
        // The career was not changed after its load, so 2031 is now in memory alone and the next
        // save must write it again, folders included.
        Directory.Delete(PlayerSetting.Savepath, recursive: true);
        SaveAndRestart();
        Assert.Equal(2031, LocalArchivesManager.GetMLArchive("career").Data.CurrentYear);
    }

    [Fact]
    public void What_was_rescued_from_its_only_file_outlasts_two_restarts()
    {
        LocalArchivesManager.GetMLArchive("career").Data.CurrentYear = 2031;
        ExternalDataArchives.SaveName(ArchivesType.Team, 1, "Rovers");
        SaveAndRestart(() =>
        {
            File.Delete(ArchiveFile("ML", "career.bk"));
            // The flipped first byte makes the file count as damaged while its content can still
            // be read.
            Damage(ArchiveFile("ML", "career.dat"), "digest");
            File.Delete(Path.Combine(folder, "save", "external.bk"));
            Damage(Edits, "digest");
        });
        // One restart would also pass with rescued data that was never written; the second needs
        // it back on disk.
        SaveAndRestart();
        Assert.Equal(2031, LocalArchivesManager.GetMLArchive("career").Data.CurrentYear);
        Assert.Equal("Rovers", ExternalDataArchives.LoadName(ArchivesType.Team, 1));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_copy_that_another_program_holds_is_left_alone_and_does_not_bring_back_the_past(bool clockIsSetBack)
    {
        EasySave.SetInt("goals", 7);
        byte[] before = [];
        SaveAndRestart(() =>
        {
            before = File.ReadAllBytes(Main);
            // the next save then bears an earlier time than these
            if (clockIsSetBack) Array.ForEach([Main, Backup], static copy => File.SetLastWriteTimeUtc(copy, DateTime.UtcNow.AddHours(1)));
        });
        // Main is free again before the save below, so its unchanged bytes are not due to the
        // lock. Backup gets the 8, and the next load must prefer it even when Main bears a later
        // time.
        using (Hold(Main)) Restart();
        EasySave.SetInt("goals", 8);
        SaveAndRestart(() => Assert.Equal(before, File.ReadAllBytes(Main)));
        Assert.Equal(8, EasySave.GetInt("goals"));
        Assert.Empty(Directory.GetFiles(folder, "*.damaged*", SearchOption.AllDirectories));
    }

    [Fact]
    public void A_backup_that_has_fallen_behind_is_written_again()
    {
        var backup = ArchiveFile("ML", "career.bk");
        byte[] old = [];
        LocalArchivesManager.GetMLArchive("career").Data.CurrentYear = 2031;
        SaveAndRestart(() => old = File.ReadAllBytes(backup));
        LocalArchivesManager.GetMLArchive("career").Data.CurrentYear = 2032;
        LocalArchivesManager.GetMLArchive("career").MarkDirty();
        SaveAndRestart(() =>
        {
            File.WriteAllBytes(backup, old);
            File.SetLastWriteTimeUtc(backup, DateTime.UtcNow.AddHours(-1));
        });
        // The save before this must renew the backup without any change to the career, since 2032
        // can then be read from nowhere else.
        SaveAndRestart(() => Damage(ArchiveFile("ML", "career.dat"), "digest"));
        Assert.Equal(2032, LocalArchivesManager.GetMLArchive("career").Data.CurrentYear);
    }

    /// <summary>
    /// The first case puts a directory where the temporary file belongs, the second a file where
    /// the Team folder belongs.
    /// </summary>
    [Theory]
    [InlineData("Team/7.dat.tmp/file")]
    [InlineData("Team")]
    public void A_picture_that_cannot_be_written_is_a_trouble_to_tell(string inTheWay)
    {
        var obstacle = new FileInfo(Path.Combine(PlayerSetting.Savepath, inTheWay));
        obstacle.Directory!.Create();
        obstacle.Create().Dispose();
        Assert.False(Util.SaveImage(ExternalDataArchives.CalculateImageSavePath(ArchivesType.Team, 7), [1]));
        Assert.True(PlayerSetting.Troubles.TryTake(out var trouble) && trouble == SaveTrouble.NotWritten);
    }

    [Fact]
    public void A_career_of_which_no_copy_can_be_opened_stops_the_start_and_is_there_next_time()
    {
        LocalArchivesManager.GetMLArchive("career").Data.CurrentYear = 2031;
        SaveAndRestart();
        // A locked career must not be taken for an absent one, or a later save could replace it
        // with an empty one.
        using (Hold(ArchiveFile("ML", "career.dat")))
        using (Hold(ArchiveFile("ML", "career.bk")))
            Restart();
        Assert.False(PlayerSetting.ProfileLoaded);
        Assert.Contains("career", PlayerSetting.LoadFailure);
        SaveAndRestart();
        Assert.Equal(2031, LocalArchivesManager.GetMLArchive("career").Data.CurrentYear);
    }

    [Fact]
    public void A_title_alone_is_worth_saving()
    {
        SaveAndRestart();
        // What is still unsaved goes out first, so that the title is the change that has to cause
        // the next save.
        Loop.Tick(.6f);
        HonorArchive.Record("cup", 10_001, "2026");
        SaveAndRestart();
        Assert.Single(HonorArchive.GetHonorsByType("cup")!);
    }

    /// <summary>
    /// FileShare.None refuses other opens until the caller disposes the stream.
    /// </summary>
    private static FileStream Hold(string path) => new(path, FileMode.Open, FileAccess.Read, FileShare.None);

    /// <summary>
    /// Starts anew without saving, so unsaved changes are lost.
    /// </summary>
    private void Restart()
    {
        Loop.Reset();
        Start();
    }

    private string ArchiveFile(string type, string file) => Path.Combine(folder, "save", "Archives", type, file);

    /// <summary>
    /// The file must exist, even for "missing", because it is read first. "cut" drops the last
    /// third, so 300 bytes become 200; "changed" flips a bit in the last byte and "digest" one in
    /// the first. An unlisted word changes nothing.
    /// </summary>
    private static void Damage(string path, string how)
    {
        var bytes = File.ReadAllBytes(path);
        switch (how)
        {
            case "empty": File.WriteAllBytes(path, []); break;
            case "cut": File.WriteAllBytes(path, bytes[..^(bytes.Length / 3)]); break;
            case "foreign": File.WriteAllText(path, new string('x', 500)); break;
            case "changed":
                bytes[^1] ^= 1;
                File.WriteAllBytes(path, bytes);
                break;
            case "digest":
                bytes[0] ^= 1;
                File.WriteAllBytes(path, bytes);
                break;
            case "missing": File.Delete(path); break;
        }
    }
}
