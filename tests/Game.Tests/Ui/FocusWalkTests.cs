using Support.Windows;

namespace Game.Tests.Ui;

public sealed class FocusWalkTests : IDisposable
{
    private const string Menu = "MainView";

    private static readonly int[] Arrows = [Keys.Up, Keys.Down, Keys.Left, Keys.Right];

    private readonly StartedGame game = new();

    public void Dispose() => game.Dispose();

    public static TheoryData<string> WithControls => [Menu, .. WindowSamples.All().Where(static s => s.HasControls).Select(static s => s.Name)];

    /// <summary>Arrows lead from the first control to every other one, and from each back to the first.</summary>
    [Theory]
    [MemberData(nameof(WithControls))]
    public void Arrows_reach_every_control_and_lead_back(string name)
    {
        var root = name == Menu ? game.Host.Widget(Menu) : WindowSamples.Named(name).Open().Owner;
        game.Host.Run(20);
        game.Host.Key(Keys.Down);
        var first = Focus.Current!;
        Assert.True(!first.wayBack || Controls(root).All(static control => control.wayBack), "the first control leads out of the window");
        var ways = new Dictionary<Selectable, HashSet<Selectable>>();
        for (var open = new Queue<Selectable>([first]); open.TryDequeue(out var from);)
        {
            if (ways.ContainsKey(from)) continue;
            ways[from] = [.. Arrows.Select(arrow => Step(from, arrow))];
            foreach (var next in ways[from]) open.Enqueue(next);
        }
        var missed = Controls(root).Except(ways.Keys).Select(static control => control.Owner.Path);
        Assert.True(!missed.Any(), "not reached: " + string.Join(", ", missed));
        var trapped = ways.Keys.Except(LeadingTo(first, ways)).Select(static control => control.Owner.Path);
        Assert.True(!trapped.Any(), "no way back from " + string.Join(", ", trapped));
    }

    private Selectable Step(Selectable from, int arrow)
    {
        Focus.Current = from;
        game.Host.Key(arrow);
        // a list keeps the arrows until it is at its end
        for (var presses = 0; from is ScrollFocus && Focus.Current == from && presses < 20; presses++) game.Host.Key(arrow);
        return Focus.Current!;
    }

    private static IEnumerable<Selectable> LeadingTo(Selectable goal, Dictionary<Selectable, HashSet<Selectable>> ways)
    {
        var found = new HashSet<Selectable> { goal };
        while (ways.Any(way => way.Value.Overlaps(found) && found.Add(way.Key))) { }
        return found;
    }

    /// <summary>What the user sees as one control each.</summary>
    private static IEnumerable<Selectable> Controls(SceneObject o)
    {
        if (!o.ActiveSelf) return [];
        if (o.Get<Selectable>() is { IsOn: true, interactable: true, backdrop: false, mouseOnly: false } control and not Scrollbar && o.Rect.Size.X > 0)
            return [control];
        return o.Children.SelectMany(Controls);
    }
}
