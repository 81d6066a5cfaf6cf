namespace HV;

/// <summary>Ways to do something, dealt out to one man after the other so that those who stand side by side differ.</summary>
internal sealed class Deck(params string[] ways)
{
    private readonly List<string> left = [];
    private string? last;

    public IReadOnlyList<string> Ways => ways;

    public string Draw(Rng luck)
    {
        if (left.Count == 0)
        {
            left.AddRange(ways);
            luck.Shuffle(left);
            if (left[^1] == last) left.Reverse();
        }
        last = left[^1];
        left.RemoveAt(left.Count - 1);
        return last;
    }
}
