namespace Platform;

/// <summary>The 55 bones of the human body by number, and the names that models give them.</summary>
internal static class Humanoid
{
    public const int Hips = 0, LeftHand = 17, RightHand = 18, Neck = 9, Head = 10;

    private static readonly string[] Names = List();
    private static readonly Dictionary<string, int> Numbers = Names.Index().ToDictionary(static n => n.Item, static n => n.Index);

    public static string Name(int bone) => Names[bone];
    public static bool Has(string name) => Numbers.ContainsKey(name);

    /// <summary>The bone on the other side; one in the middle is its own.</summary>
    public static string Mirrored(string name) =>
        name.Contains(" L ") ? name.Replace(" L ", " R ") : name.Replace(" R ", " L ");

    private static string[] List()
    {
        var names = new List<string> { "Pelvis" };
        Both("Thigh", "Calf", "Foot");
        names.AddRange("Spine", "Spine1", "Neck", "Head");
        Both("Clavicle", "UpperArm", "Forearm", "Hand", "Toe0", "Eye");
        names.Add("Jaw");
        foreach (var side in "LR")
            for (var finger = 0; finger < 5; finger++)
                names.AddRange($"{side} Finger{finger}", $"{side} Finger{finger}1", $"{side} Finger{finger}2");
        names.Add("Spine2");
        return [.. names.Select(static n => $"Bip01 {n}")];

        void Both(params string[] parts)
        {
            foreach (var part in parts) names.AddRange($"L {part}", $"R {part}");
        }
    }
}
