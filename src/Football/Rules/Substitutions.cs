namespace Football;

/// <summary>Exchanges men at the next dead ball.</summary>
internal sealed class Substitutions(Match match, Periods periods)
{
    private readonly List<Substitution> wishes = [];

    public void Ask(Substitution wish)
    {
        if (wish.Team is 0 or 1) wishes.Add(wish);
        if (periods.InBreak) Apply();
    }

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
        if (man is null || bench < side.Setup.Starters || (man.Off && !man.Injured) || match.Restarts.Dismisses(man)) return false;
        (side.Squad[man.Slot], side.Squad[bench]) = (side.Squad[bench], side.Squad[man.Slot]);
        man.Profile = side.Squad[man.Slot];
        man.Fatigue = man.Profile.Fatigue;
        man.Off = man.Injured = man.Booked = false;
        man.BusyUntil = 0;
        man.Action = BodyAction.None;
        side.ChooseKeeper();
        if (!periods.InBreak) periods.AddStoppage(0.5f);
        match.Compare();
        return true;
    }
}
