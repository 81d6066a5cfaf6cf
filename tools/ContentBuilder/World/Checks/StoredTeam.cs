namespace ContentBuilder.World.Checks;

internal sealed record StoredTeam(int Id, string Key, string Badge, string Nation, string Continent, int Ability)
{
    /// <summary>The two pools never take the field.</summary>
    public bool Plays => Id >= 1000;
    public bool IsClub => Id >= 20000;
}
