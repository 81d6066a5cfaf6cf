namespace ContentBuilder.World;

/// <summary>What is drawn for a thing. Each topic has a sequence of its own; changed numbers would change the world.</summary>
internal enum Topic
{
    Player,
    Kits,
    LineUp,
    Squad,
    Age,
    WorldGroups,
    ContinentGroups,
    ClubGroups,
    Form,
    Name,
}
