namespace ContentBuilder.World.Competitions;

/// <summary>One draw of a cup: which teams start in which group.</summary>
/// <param name="Id">The year for cups of national teams, else a running number.</param>
public sealed record Edition(int Id, IReadOnlyList<IReadOnlyList<string>> Groups, string Host = "");
