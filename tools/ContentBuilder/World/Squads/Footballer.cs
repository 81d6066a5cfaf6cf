using HV;
using Schema.Rules;

namespace ContentBuilder.World.Squads;

/// <summary>One player as the player file holds him.</summary>
/// <param name="Name">Shown in the game: initial and last name, or the nickname.</param>
/// <param name="Birthday">Year, month and day as one number.</param>
/// <param name="Second">A further position, null when he has only one.</param>
public sealed record Footballer(
    int Id, string Name, string FullName, int Birthday, int Height, int Weight, Nation Nation,
    UIPosition Position, UIPosition? Second, int Rating, PlayerAttributes Attributes, bool LeftFooted, int WeakFoot, Look Look)
{
    /// <summary>The season for which ages are drawn.</summary>
    public const int Year = 2026;

    public int Age => Year - Birthday / 10000;
}
