/*
 * Holds what the scene of one celebrating champion is built on: clip, place and heading are picked
 * once at construction and then stay fixed, while Draw hands out the roles.
 */
namespace HV;

/// <summary>One champion celebrates somewhere on the pitch, with a few of both teams behind him.</summary>
internal sealed class Solo(string[] clips, Rng luck)
{
    private const float CameraDistance = 8;

    private readonly List<Role> winRoles = [Role.Star, Role.Winner, Role.Winner, Role.Hidden, Role.Hidden, Role.Hidden];
    private readonly List<Role> loseRoles = [Role.Loser, Role.Loser, Role.Loser, Role.Loser, Role.Hidden, Role.Hidden, Role.Hidden];

    public enum Role { Hidden, Star, Winner, Loser }

    public string Clip { get; } = luck.Pick(clips);
    public Vector3 Place { get; } = new(luck.Range(-25f, 25f), 0, luck.Range(-15f, 15f));
    public Quaternion Heading { get; } = Ground.Yaw(luck.Range(0f, 300f));
    /// <summary>
    /// Eight metres from Place along Heading: with a yaw of 0 and Place at (5, 0, 3) it is (5, 0,
    /// 11).
    /// </summary>
    public Vector3 CameraPlace => Place + Vector3.Transform(Vector3.UnitZ * CameraDistance, Heading);
    public Cue Ending { get; } = new();

    public Role Draw(bool isWin) => ChampionPlan.RandomRole(isWin ? winRoles : loseRoles, Role.Hidden, luck);
}
