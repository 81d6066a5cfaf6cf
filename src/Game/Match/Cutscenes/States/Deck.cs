namespace HV;

/// <summary>Ways to do something, dealt out so that whoever does the same as another man is far from him.</summary>
internal sealed class Deck(params string[] ways)
{
    /// <summary>As many as a scene shows; earlier ones do something else by now.</summary>
    private const int Remembered = 22;

    private readonly List<string> order = [.. ways];
    private readonly Queue<(string Way, Vector3 Place)> dealt = [];

    public IReadOnlyList<string> Ways => ways;

    /// <param name="place">Of the man who gets it.</param>
    public string Draw(Vector3 place, Rng luck)
    {
        luck.Shuffle(order);
        var way = order.MaxBy(way => ToNearest(way, place))!;
        if (dealt.Count == Remembered) dealt.Dequeue();
        dealt.Enqueue((way, place));
        return way;
    }

    private float ToNearest(string way, Vector3 place) =>
        dealt.Where(each => each.Way == way).Select(each => Vector3.Distance(each.Place, place)).DefaultIfEmpty(float.PositiveInfinity).Min();
}
