using ContentBuilder.World.Kits;
using ContentBuilder.World.Squads;
using HV;
using Schema.Rules;

namespace ContentBuilder.World;

/// <summary>A team as the game's tables hold it: club, national team or one of the pools.</summary>
/// <param name="Key">Unique; the game looks the displayed name up by it.</param>
/// <param name="Badge">Name of the badge or flag picture.</param>
/// <param name="Colours">Null for the pools, which never play.</param>
public sealed record Team(
    int Id, string Key, string Badge, string Short, string Nation, string City, string Continent, string Zone,
    TeamColours? Colours, ShirtDesign Shirt, IReadOnlyList<SquadPlace> Squad)
{
    /// <summary>Null leaves a kit to the designer.</summary>
    public KitPlan? FirstKit { get; init; }

    /// <summary><inheritdoc cref="FirstKit"/></summary>
    public KitPlan? SecondKit { get; init; }

    /// <summary>Mean rating of the first eleven, each at the position where he plays.</summary>
    public int Ability => Squad
        .Where(p => p.Role != UIRole.SUB)
        .Sum(p => PlayerRating.At(RolePosition.Of(p.Role), p.Player.Attributes, p.Player.Position)) / 11;
}
