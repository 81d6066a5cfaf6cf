namespace HV;

/// <summary>All that one man does in one kind of cutscene. <see cref="Shutdown"/> is the user's wish to skip.</summary>
internal abstract class Sequence : CutsceneState
{
    protected Sequence(TimelinePlayerControler ctr, string id) : base(ctr, id) => Add(Over, End);

    /// <summary>Seconds in the present step.</summary>
    protected float timer { get; set; }

    /// <summary>One man of the cast also runs the camera and the windows.</summary>
    protected bool IsLeader => Director.Leader == Owner;

    protected OfficialsUpdater Officials => Director.Officials;

    public sealed override void Shutdown()
    {
        if (IsRunning) Skip();
    }

    public sealed override void Kill()
    {
        if (!IsRunning) return;
        Drop();
        HandBack();
    }

    /// <summary>Ends the sequence, unless a subclass only hurries it on.</summary>
    protected virtual void Skip() => End();

    /// <summary>His last step is over. Where the match's picture follows at once, the director waits for it.</summary>
    protected virtual void End() => Finish();

    /// <summary>Takes away what the sequence brought; the man is handed back afterwards.</summary>
    protected virtual void CleanUp() { }

    /// <summary>At a whistle the match's picture closes in on a man near the ball with others behind him and few before, or on such a winner.</summary>
    protected void OfferToCamera(Spotlight light, bool isWin, float seconds)
    {
        const float metres = 4.8f, winnersMerit = 200, companyMerit = 5, companyMetres = 10;
        var toCamera = Ground.Towards(Owner.Place, CameraSetting.ControlCamera!.Transform.Position);
        var company = Director.PlayerCtrs.FindAll(other => other != Owner && Vector3.Distance(other.Place, Owner.Place) < companyMetres)
            .Sum(other => Vector3.Dot(other.Place - Owner.Place, toCamera) > 0 ? -1 : 1);
        var merit = (isWin ? winnersMerit : 0) + company * companyMerit - Vector3.Distance(Owner.Place, Director.aiMatch.Ball.Position);
        if (light.Takes(Owner, merit)) Cameras.CloseIn(Owner.Middle, Ground.Towards(Owner.Place, Ground.Tunnel), metres, seconds);
    }

    protected void Begin(string step)
    {
        timer = 0;
        Start(step);
    }

    protected void Finish()
    {
        base.Shutdown();
        HandBack();
    }

    /// <summary>Counts this frame. True when the step has lasted longer; the timer then starts anew.</summary>
    protected bool Lasted(float seconds)
    {
        timer += Clock.Delta;
        if (timer <= seconds) return false;
        timer = 0;
        return true;
    }

    private void HandBack()
    {
        CleanUp();
        Owner.OnTimelineOver();
    }
}
