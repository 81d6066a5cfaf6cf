/*
 * Lists every clip with its name, its loudness and a function that makes its samples. Filling the
 * list makes no sound: the work waits until a clip's Make is called, and each call does it anew.
 * Takes turns one name into several clips: the first keeps the bare name, the next get _2 and _3,
 * and the take number goes into the recipe to vary it. For sfx_shoot_3 that gives .0085 + .0005 *
 * 3 = .01 and 8500 - 600 * 3 = 6700. Long, Short and Blow settle how loudness is measured and how
 * many channels there are.
 */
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
        Long("bgm", -22.5, MatchTune.Make),
        Long("uibgm", -18, MenuTune.Make),
        .. Takes(2, "GoalCheer", static (name, take) => Long(name, -13, () => Cheers.Goal(take))),
        Long("sfx_win_game_cheer", -14, Cheers.Win),
        .. Takes(3, "sfx_home_cheer", static (name, take) => Long(name, -23, () => Cheers.Attack(take))),
        .. Takes(2, "sfx_almost_goal_cheer", static (name, take) => Long(name, -18.5, () => Cheers.AlmostGoal(take))),
        Long("sfx_game_applause", -18, Cheers.Applause),
        Long("sfx_away_foul_boos", -19, Boos.Foul),
        Long("sfx_away_win_game_boos", -17, Boos.AwayWin),
        Long("sfx_away_goal_boos", -17, Boos.AwayGoal),
        .. Takes(2, "sfx_away_disgruntled_boos", static (name, take) => Long(name, -23.5, () => Boos.AwayAttack(take))),
        Blow("sfx_whistle_out", -20, (0, .22, .45)),
        Blow("sfx_whistle_fault", -18, (0, .42, .7)),
        Blow("sfx_whistle_bigfault", -17, (0, .16, .9), (.24, .95, 1)),
        Blow("sfx_whistle_engagement", -18, (0, .75, .75)),
        Blow("sfx_whistle_halftime", -18, (0, .25, .6), (.4, .85, .9)),
        Blow("sfx_whistle_end", -17, (0, .2, .7), (.33, .2, .7), (.66, .7, 1)),
        .. Takes(3, "sfx_shoot", static (name, take) =>
            Short(name, -20.5, () => new BallHit(.0085 + .0005 * take, 1.2, .5 + .1 * take, 8500 - 600 * take, .42).Make(60 + take))),
        .. Takes(2, "sfx_highpass", static (name, take) => Short(name, -23, () => new BallHit(.01, .8, .45 + .1 * take, 6500).Make(50 + take))),
        Short("sfx_shortpass_1", -26, static () => new BallHit(.011, .55, .5, 5200).Make(3)),
        Short("sfx_shortpass_2", -26, static () => new BallHit(.012, .5, .6, 4500).Make(4)),
        .. Takes(2, "sfx_head", static (name, take) => Short(name, -25, () => new BallHit(.013 + .001 * take, .45, .6, 3000).Make(2 * take))),
        .. Enumerable.Range(1, 6).Select(static number => Short($"sfx_move_{number}", -29, () => Duels.Dribble(number))),
        .. Takes(2, "sfx_tackle", static (name, take) => Short(name, -21, () => Duels.Tackle(take))),
        Short("sfx_catch_slow", -23.5, Duels.Catch),
        .. Takes(2, "sfx_hit_goalpost", static (name, take) => Short(name, -15, () => GoalFrame.Post(take))),
        .. Takes(3, "sfx_net", static (name, take) => Short(name, -20, () => GoalFrame.Net(take))),
        Short("ButtonClick", -26, Menu.Click),
        Short("sfx_coin", -22, Menu.Coin),
    ];

    /// <summary>The game draws one of them, so that what is often heard doesn't sound the same each time.</summary>
    private static IEnumerable<Clip> Takes(int count, string name, Func<string, int, Clip> make) =>
        Enumerable.Range(1, count).Select(take => make(take > 1 ? $"{name}_{take}" : name, take));

    /// <summary>
    /// For sounds of some length: two channels, and a loudness that isn't taken from the loudest
    /// 400 ms.
    /// </summary>
    private static Clip Long(string name, double loudness, Func<Stereo> make) => new(name, loudness, false, () => Both(make()));
    private static Clip Short(string name, double loudness, Func<float[]> make) => new(name, loudness, true, () => [make()]);
    /// <summary>
    /// The length of the name is the first number the whistle gets, so a new name of another length
    /// changes that input: sfx_whistle_out passes 15, sfx_whistle_fault 17. Names of equal length,
    /// such as those ending in out and end, pass the same and differ by their blasts.
    /// </summary>
    private static Clip Blow(string name, double loudness, params (double, double, double)[] blasts) =>
        new(name, loudness, true, () => Both(Whistle.Blow(name.Length, blasts)));
    /// <summary>
    /// Left is index 0 and right is index 1.
    /// </summary>
    private static float[][] Both(Stereo sound) => [sound.Left, sound.Right];
}
