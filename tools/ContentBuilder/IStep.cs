namespace ContentBuilder;

/// <summary>One part of the generated content. Its name is that of its source folder beside this file.</summary>
public interface IStep
{
    string Name { get; }

    /// <summary>Steps that must be finished before, since this one reads what they made.</summary>
    IReadOnlyList<string> After => [];

    /// <summary>Further source folders or files, from the project's root, whose change makes this step run again.</summary>
    IReadOnlyList<string> Reads => [];

    /// <summary>
    /// Writes files by asset path (Assets/GameData/...) below <paramref name="target"/>; earlier steps' files lie below <paramref
    /// name="content"/>.
    /// </summary>
    void Run(string target, string content);
}
