namespace Football;

/// <summary>Exchanges men as soon as the ball is dead.</summary>
internal sealed class Substitutions(Match match, Periods periods)
{
    private readonly List<Substitution> wishes = [];

    /// <summary>
    /// A wish to take off a man who still waits to come on changes that wish,
    /// or takes it back when the old man is to return.
    /// </summary>
    public void Ask(Substitution wish)
    {
        if (wish.Team is not (0 or 1)) return;
        var waiting = wishes.FindLastIndex(other => other.Team == wish.Team && other.Enters == wish.Leaves);
        if (waiting < 0) wishes.Add(wish);
        else if (wishes[waiting].Leaves == wish.Enters) wishes.RemoveAt(waiting);
        else wishes[waiting] = wishes[waiting] with { Enters = wish.Enters };
        if (periods.InBreak) Apply();
    }

    public bool AreAskedBy(int team) => wishes.Exists(wish => wish.Team == team);

    /// <summary>Makes all changes that were asked for; says whether there was one.</summary>
    public bool Apply()
    {
        var changed = false;
        foreach (var wish in wishes)
        {
            if (!Exchange(match.Sides[wish.Team], wish)) continue;
            match.Tell(OpCode.SwitchPlayer, wish.Team, wish.Leaves, wish.Enters);
            changed = true;
        }
        wishes.Clear();
        return changed;
    }

    private bool Exchange(Side side, Substitution wish)
    {
        var man = Array.Find(side.Men, m => m.Profile.Id == wish.Leaves && m.Slot < side.Setup.Starters);
        var bench = Array.FindIndex(side.Squad, p => p.Id == wish.Enters);
        if (man is null || bench < side.Setup.Starters) return false;
        if ((man.Off && !man.Injured) || match.Restarts.Dismisses(man)) return false;
        (side.Squad[man.Slot], side.Squad[bench]) = (side.Squad[bench], side.Squad[man.Slot]);
        man.Profile = side.Squad[man.Slot];
        man.Fatigue = Calc.Clamp01(man.Profile.Fatigue - side.Relief);
        man.Off = man.Injured = man.Booked = false;
        man.BusyUntil = 0;
        man.Action = BodyAction.None;
        side.ChooseKeeper();
        if (!periods.InBreak) periods.AddStoppage(0.5f);
        match.Compare();
        return true;
    }
}
