namespace ContentBuilder.World.Squads;

/// <summary>What a squad's players have already: names as they are shown, such as "F. Marlow", and hairstyles.</summary>
internal sealed class Squadmates
{
    private readonly HashSet<string> shown = [], surnames = [], hairs = [];

    public bool Has(string name) => shown.Contains(name);
    public bool HasSurnameOf(string name) => surnames.Contains(Surname(name));

    public void Add(string name)
    {
        shown.Add(name);
        surnames.Add(Surname(name));
    }

    /// <returns>False when a team-mate wears it too.</returns>
    public bool AddHair(string hair) => hairs.Add(hair);

    private static string Surname(string name) => name.Split(". ")[^1];
}
