namespace Game.Tests.Sound;

public sealed class SoundTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();
    private static SoundEffect Sounds => SoundEffect.Instance;

    public SoundTests() => Assets.Provide(Const.SoundRoot, static path => HasClip(path) ? new AudioClip(new short[80_000], 1, 8_000) : null);

    private static bool HasClip(string path) => path.EndsWith(".wav", StringComparison.Ordinal) && !path.Contains("coin");

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(SoundID.sfx_shoot, false, 1)]
    [InlineData(SoundID.sfx_shoot, true, 2)]
    [InlineData(SoundID.sfx_home_cheer, false, 2)]
    [InlineData(SoundID.sfx_almost_goal_cheer, false, 1)]
    public void A_sound_asked_for_again_is_cut_faded_doubled_or_left(SoundID sound, bool multiple, int playing)
    {
        Sounds.Play(sound);
        Sounds.Play(sound, multiple: multiple);
        Assert.Equal(playing, Playing());
        host.Run(60 * 4);
        Assert.Equal(sound == SoundID.sfx_shoot ? playing : 1, Playing());
    }

    [Fact]
    public void The_switches_decide_what_is_heard()
    {
        var heard = new List<bool>();
        Sounds.OnMusicSwitchChange += heard.Add;
        Assert.Equal(.7f, Sounds.Play(SoundID.uibgm, loop: true, isBg: true)!.volume);
        Assert.Null(Sounds.Play(SoundID.uibgm, loop: true, isBg: true));
        Sounds.MusicOn = Sounds.MusicOn = false;
        Sounds.StopBgMusic();
        Assert.Null(Sounds.Play(SoundID.uibgm, loop: true, isBg: true));
        Sounds.SoundOn = false;
        Assert.Null(Sounds.Play(SoundID.ButtonClick));
        Assert.Equal([false], heard);
    }

    [Fact]
    public void A_missing_sound_is_reported_and_looked_for_again()
    {
        var content = ContentFiles.Roots;
        ContentFiles.Roots = [];
        Assert.Null(Sounds.Play(SoundID.sfx_coin));
        host.Expect("clip:sfx_coin doesnt exist");
        ContentFiles.Roots = content;
        Assert.NotNull(Sounds.Play(SoundID.sfx_coin));
    }

    [Fact]
    public void Every_sound_and_every_line_has_its_file()
    {
        var sounds = Enum.GetNames<SoundID>().SkipLast(1).Select(static name => $"{Const.SoundRoot}{name}.wav");
        var spoken = Enum.GetNames<CommentaryID>().Where(static name => name.StartsWith("vfx_", StringComparison.Ordinal));
        var lines = spoken.Select(static name => $"{Const.CommentatorSoundRoot}EN/{name}.wav");
        Assert.DoesNotContain(sounds.Concat(lines), static path => ContentFiles.Find(path) == null);
    }

    private int Playing() => host.Widget("Sounds").GetAll<AudioSource>().Count(s => s.IsPlaying);
}
