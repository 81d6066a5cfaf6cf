/*
 * Checks the order in which state machines enter, update, change and leave states, and what they
 * refuse. State builds nodes whose callbacks write to the shared list calls, and a node with
 * children is itself a machine that starts in its first child. The tests drive a machine with
 * Start, Update and ChangeState and compare the list, so a callback that is missing, extra or out
 * of order shows.
 */
using Machine = Common.HFSM<System.Collections.Generic.List<string>, string>;

namespace Career.Tests.Core;

public sealed class FsmTests
{
    private readonly List<string> calls = [];

    [Fact]
    public void A_change_is_announced_before_the_old_state_is_left_and_a_stopped_machine_keeps_its_time_and_data()
    {
        var fsm = Fsm<List<string>, string>.Create("m", calls, [State("a"), State("b")]);
        fsm.OnStateChange += (from, to) => calls.Add($"{from.Id}>{to.Id}");
        fsm.SetData("place", Vector3.One);
        fsm.Start("a");
        fsm.Update(2, 2);
        fsm.ChangeState("b");
        fsm.Update(1, 1);
        fsm.Shutdown();
        // A stopped machine ignores this, so the time stays at 1; the 2 spent in state a ended
        // with the change to b.
        fsm.Update(5, 5);
        Assert.Equal(["enter a", "logic a", "a>b", "exit a", "enter b", "logic b", "exit b"], calls);
        Assert.Equal((1, false), (fsm.CurrentStateTime, fsm.IsRunning));
        fsm.Clear();
        Assert.Equal((0, true, Vector3.One), (fsm.IFsmStateCount, fsm.IsDestroyed, fsm.GetData<Vector3>("place")));
    }

    [Fact]
    public void The_first_due_transition_fires_in_place_of_the_update_and_composites_are_left_from_the_outside_in()
    {
        var outer = State("outer", State("inner"));
        // Transitions count in the order added: this one is not due, the one to first has no
        // condition and fires, and it beats the one to second. That update writes no logic entry.
        outer.AddTransition(new("outer", static _ => false));
        outer.AddTransition(new("first"));
        outer.AddTransition(new("second"));
        var root = State("root", outer, State("first"), State("second"));
        root.Start("outer");
        root.Update(1, 1);
        root.ChangeState("outer");
        Assert.Equal(["enter inner", "enter outer", "exit outer", "exit inner", "enter first", "exit first", "enter inner", "enter outer"], calls);
    }

    [Fact]
    public void Misuse_is_named_and_changes_nothing()
    {
        var fsm = State("m", State("a"));
        Fails("Current state is invalid.", () => fsm.ChangeState("a"));
        Fails("FSM 'm' can not start state 'x' which is not exist.", () => fsm.Start("x"));
        fsm.Start("a");
        Fails("FSM is running, can not start again.", () => fsm.Start("a"));
        Fails("FSM 'm' can not change state to 'x' which is not exist.", () => fsm.ChangeState("x"));
        Fails("FSM 'm' state 'a' is already exist.", () => fsm.AddState(State("a")));
        Fails("FSM states is invalid.", () => Fsm<List<string>, string>.Create("m", calls, []));
        Fails("Data name is invalid.", () => fsm.HasData(""));
        Assert.Equal(["enter a"], calls);

        static void Fails(string message, Action misuse) => Assert.Equal(message, Assert.Throws<InvalidOperationException>(misuse).Message);
    }

    /// <summary>
    /// A leaf has no children, so its start state is null. The callbacks come in the order update,
    /// enter, exit.
    /// </summary>
    private Machine State(string id, params Machine[] children) => new(id, calls, id, children, children.FirstOrDefault()?.Id,
        _ => calls.Add($"logic {id}"), _ => calls.Add($"enter {id}"), _ => calls.Add($"exit {id}"));
}
