namespace ContentBuilder.World.Squads;

/// <summary>The names of a squad as they are shown, such as "F. Marlow".</summary>
internal sealed class SquadNames
{
    private readonly HashSet<string> shown = [], surnames = [];

    public bool Has(string name) => shown.Contains(name);
    public bool HasSurnameOf(string name) => surnames.Contains(Surname(name));

    public void Add(string name)
    {
        shown.Add(name);
        surnames.Add(Surname(name));
    }

    private static string Surname(string name) => name.Split(". ")[^1];
}
