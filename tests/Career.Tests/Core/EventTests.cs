/*
 * Checks how Event treats changes, nested raises and exceptions while it calls its listeners,
 * which write to calls so that the order of entries shows the result.
 */
namespace Career.Tests.Core;

public sealed class EventTests
{
    private readonly List<string> calls = [];

    [Fact]
    public void A_raise_calls_those_who_listened_when_it_began()
    {
        var raised = new Event<int>();
        void Once(int value)
        {
            calls.Add($"once {value}");
            // Both changes take effect from the next raise: 1 reaches Once and Always, 2 reaches
            // Always and Later.
            raised -= Once;
            raised += Later;
        }
        raised += Once;
        raised += Always;
        raised.Invoke(1);
        raised.Invoke(2);
        Assert.Equal(["once 1", "always 1", "always 2", "later 2"], calls);
    }

    [Fact]
    public void A_listener_may_raise_the_same_event_again()
    {
        var raised = new Event<int>();
        raised += value =>
        {
            // The inner raise runs to its end first, so Always sees 2 before 1; the condition
            // keeps the recursion from going on.
            if (value == 1) raised.Invoke(2);
        };
        raised += Always;
        raised.Invoke(1);
        Assert.Equal(["always 2", "always 1"], calls);
    }

    [Fact]
    public void What_a_listener_throws_ends_the_raise()
    {
        var raised = new Event();
        raised += () => calls.Add("first");
        raised += () => throw new InvalidOperationException();
        raised += () => calls.Add("never");
        Assert.Throws<InvalidOperationException>(raised.Invoke);
        Assert.Equal(["first"], calls);
    }

    private void Always(int value) => calls.Add($"always {value}");
    private void Later(int value) => calls.Add($"later {value}");
}
