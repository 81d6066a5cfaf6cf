using HV;
using Schema.Rules;

namespace ContentBuilder.World.Checks;

/// <summary>A player as read back from the player file.</summary>
internal sealed record StoredPlayer(
    int Id, string Name, int Birthday, int Height, int Weight, string Nation, UIPosition Position, int Second, int Rating,
    PlayerAttributes Attributes, int Foot, string RealName, int Influence, int YearOfBirth)
{
    public bool IsFemale => Id is >= 10000 and < 100000;
}
