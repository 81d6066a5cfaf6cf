namespace ContentBuilder.Sound.Speech;

/// <summary>One sound of a spoken sentence.</summary>
internal readonly record struct Phone(string Name, double From, double To)
{
    private static readonly HashSet<string> Vowels = ["aa", "ae", "ah", "ao", "aw", "ax", "ay", "eh", "er", "ey", "ih", "iy", "ow", "oy", "uh", "uw"];

    public bool IsVowel => Vowels.Contains(Name);
    public bool IsPause => Name == "pau";
    public double Seconds => To - From;
}
