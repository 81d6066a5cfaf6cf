using System.Numerics;

namespace Football;

/// <summary>One team on the pitch.</summary>
internal sealed class Side
{
    /// <summary>Seconds until a side loses its patience, those in which that happens, and how far it goes.</summary>
    private const float ImpatientAfter = 10, ImpatientWithin = 8, ImpatienceMost = 1.2f;

    /// <summary>The part of its care for the ball that a side gives up when it is behind near the end.</summary>
    private const float Hurry = 0.5f;

    public readonly int Index;
    public readonly TeamSetup Setup;
    public readonly Man[] Men = new Man[MatchSetup.MostOnPitch];
    public Place[] Formation;

    /// <summary>The whole squad by engine id, counted from this side's first; a substitution exchanges two.</summary>
    public readonly Profile[] Squad;

    public Side Other = null!;

    /// <summary>+1 when the side attacks the goal at positive x.</summary>
    public float Direction = 1;

    /// <summary>The middle of the goal that it attacks, and of the one that it guards.</summary>
    public Vector2 Goal => new(Pitch.HalfLength * Direction, 0);
    public Vector2 OwnGoal => -Goal;

    /// <summary>0 in defence, 1 in attack; changes over two seconds, so that counter-attacks exist.</summary>
    public float Mood;

    /// <summary>On which side of the pitch its attack is, by the sign of y; it doesn't change with every step through the middle.</summary>
    public int Wing = 1;

    /// <summary>Where the team takes the ball to be when it keeps its shape: it doesn't follow every short pass.</summary>
    public Vector2 Focus;

    /// <summary>One side likes to keep the ball, the other waits and looks for the quick way forward; the two add up to 2.</summary>
    public float Calm = 1;

    /// <summary>Seconds for which the side has had the ball without bringing it into the last third.</summary>
    public float Stalled;

    /// <summary>0 to 1: how clearly it gets nowhere with the ball.</summary>
    public float Stalemate => Calc.Clamp01((Stalled - ImpatientAfter) / ImpatientWithin);

    /// <summary>What it still cares for keeping the ball. Who gets nowhere with it dares more and more, until the ball goes forward or is lost.</summary>
    public float Patience => Calm * (1 - ImpatienceMost * Stalemate) * (1 - Hurry * Chases);

    /// <summary>0 to 1: it is behind and the match is nearly over. It moves up and dares more.</summary>
    public float Chases;

    /// <summary>What the stronger side has on top of its attributes, negative for the weaker one.</summary>
    public float Edge;

    /// <summary>Fatigue taken off the whole squad so far; who still sits on the bench comes on with that much less.</summary>
    public float Relief;

    public Counts Counts;
    public int Score;

    /// <summary>The step in which the team sees what has just changed and plans anew.</summary>
    public int PlanAt;

    /// <summary>Who guards the goal: the first of the line-up; when he has left, a goalkeeper who came on elsewhere, else the next of the line-up.</summary>
    public Man Keeper;

    /// <summary>Who was sent against the man with the ball.</summary>
    public Man? Presser;

    /// <summary>Who goes to the ball when nobody has it.</summary>
    public Man? Chaser;

    public Side(int index, TeamSetup setup, int firstEngineId)
    {
        Index = index;
        Setup = setup;
        Formation = setup.Formation;
        Squad = [.. setup.Squad];
        for (var slot = 0; slot < Men.Length; slot++)
        {
            var man = Men[slot] = new Man(this, slot, index * Men.Length + slot) { EngineId = firstEngineId + slot };
            if (slot >= setup.Starters) continue;
            man.Off = false;
            man.Profile = Squad[slot];
            man.Fatigue = man.Profile.Fatigue;
        }
        // An empty place still needs a footballer behind it, so that nobody has to ask.
        for (var slot = setup.Starters; slot < Men.Length; slot++) Men[slot].Profile = Squad[0];
        Keeper = Men[0];
    }

    /// <summary>Whoever isn't named stays as he is.</summary>
    public void ChangeProfiles(Profile[] changed)
    {
        Profile Now(Profile before) => Array.Find(changed, profile => profile.Id == before.Id) ?? before;
        for (var i = 0; i < Squad.Length; i++) Squad[i] = Now(Squad[i]);
        foreach (var man in Men) man.Profile = Now(man.Profile);
    }

    public void ChooseKeeper()
    {
        Man? stand = null;
        foreach (var man in Men)
        {
            if (man.Off) continue;
            if (man.Slot == 0 || man.Profile.Goalkeeper)
            {
                Keeper = man;
                return;
            }
            stand ??= man;
        }
        Keeper = stand ?? Keeper;
    }

    public int Present
    {
        get
        {
            var count = 0;
            foreach (var man in Men)
                if (!man.Off) count++;
            return count;
        }
    }

    /// <summary>A place, drawn back to the limit if it lies beyond that in the side's own view.</summary>
    public Vector2 Behind(float limit, Vector2 place) => place.X * Direction > limit ? place with { X = limit * Direction } : place;

    /// <summary>Metres from a place to the nearest of its men, at most so many.</summary>
    public float DistanceTo(Vector2 place, float most)
    {
        foreach (var man in Men)
        {
            if (man.Off) continue;
            var distance = Calc.Distance(man.Position, place);
            if (distance < most) most = distance;
        }
        return most;
    }

    /// <summary>
    /// By how much longer than a usual side it needs, after losing the ball, until everybody has his man: it has few backs, or is a man short.
    /// With more backs it is sooner ready.
    /// </summary>
    public float Disorder
    {
        get
        {
            // What the men of a 4-4-2, a 4-3-3 or a 3-5-2 with wing-backs come to.
            const float usualCover = 6;
            const float backLacks = 0.7f, backHelps = 0.5f, manLacks = 0.55f;
            var lacks = usualCover;
            foreach (var man in Men)
                if (!man.Off && !man.IsKeeper) lacks -= Formation[man.Slot].Cover;
            var byBacks = lacks > 0 ? backLacks * lacks * lacks : backHelps * lacks;
            var menShort = Other.Present - Present;
            return menShort > 0 ? MathF.Max(byBacks, manLacks * menShort) : byBacks;
        }
    }

    /// <summary>How tired its men are on average, the keeper apart.</summary>
    public float Fatigue
    {
        get
        {
            float sum = 0;
            foreach (var man in Men)
                if (!man.Off && !man.IsKeeper) sum += man.Fatigue;
            return sum / Math.Max(Present - 1, 1);
        }
    }

    public float Strength
    {
        get
        {
            float sum = 0;
            foreach (var man in Men)
                if (!man.Off) sum += man.Profile.Rating;
            return sum / Math.Max(Present, 1);
        }
    }
}
