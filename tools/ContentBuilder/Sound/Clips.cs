using ContentBuilder.Sound.Crowds;
using ContentBuilder.Sound.Effects;
using ContentBuilder.Sound.Music;
using ContentBuilder.Sound.Signals;

namespace ContentBuilder.Sound;

/// <summary>All sounds but the commentary. The game plays each at full volume, so their loudness makes the balance.</summary>
public static class Clips
{
    /// <summary>Those that take longest to make come first.</summary>
    public static IReadOnlyList<Clip> All { get; } =
    [
        Long("bgm", -19, MatchTune.Make),
        Long("uibgm", -18, MenuTune.Make),
        Long("GoalCheer", -12.5, Cheers.Goal),
        Long("sfx_win_game_cheer", -14, Cheers.Win),
        Long("sfx_home_cheer", -16.5, Cheers.Attack),
        Long("sfx_almost_goal_cheer", -15, Cheers.AlmostGoal),
        Long("sfx_game_applause", -18, Cheers.Applause),
        Long("sfx_away_foul_boos", -19, Boos.Foul),
        Long("sfx_away_win_game_boos", -17, Boos.AwayWin),
        Long("sfx_away_goal_boos", -17, Boos.AwayGoal),
        Long("sfx_away_disgruntled_boos", -19, Boos.AwayAttack),
        Blow("sfx_whistle_out", -20, (0, .22, .45)),
        Blow("sfx_whistle_fault", -18, (0, .42, .7)),
        Blow("sfx_whistle_bigfault", -17, (0, .16, .9), (.24, .95, 1)),
        Blow("sfx_whistle_engagement", -18, (0, .75, .75)),
        Blow("sfx_whistle_halftime", -18, (0, .35, .6), (.55, 1.25, .9)),
        Blow("sfx_whistle_end", -17, (0, .32, .7), (.5, .32, .7), (1, 1.6, 1)),
        Short("sfx_shoot", -20.5, static () => new BallHit(.0085, 1.2, .6, 8000, .42).Make(6)),
        Short("sfx_highpass", -23, static () => new BallHit(.01, .8, .55, 6500).Make(5)),
        Short("sfx_shortpass_1", -26, static () => new BallHit(.011, .55, .5, 5200).Make(3)),
        Short("sfx_shortpass_2", -26, static () => new BallHit(.012, .5, .6, 4500).Make(4)),
        Short("sfx_head", -25, static () => new BallHit(.014, .45, .6, 3000).Make(2)),
        .. Enumerable.Range(1, 6).Select(static number => Short($"sfx_move_{number}", -29, () => Duels.Dribble(number))),
        Short("sfx_tackle", -21, Duels.Tackle),
        Short("sfx_catch_slow", -23.5, Duels.Catch),
        Short("sfx_hit_goalpost", -15, GoalFrame.Post),
        Short("sfx_net", -20, GoalFrame.Net),
        Short("ButtonClick", -26, Menu.Click),
        Short("sfx_coin", -22, Menu.Coin),
    ];

    private static Clip Long(string name, double loudness, Func<Stereo> make) => new(name, loudness, false, () => Both(make()));
    private static Clip Short(string name, double loudness, Func<float[]> make) => new(name, loudness, true, () => [make()]);
    private static Clip Blow(string name, double loudness, params (double, double, double)[] blasts) => new(name, loudness, true, () => Both(Whistle.Blow(name.Length, blasts)));
    private static float[][] Both(Stereo sound) => [sound.Left, sound.Right];
}
