namespace Football;

/// <summary>
/// The tackles that the user asks for: a short press makes his man step in once, and another key makes him slide.
/// </summary>
internal sealed class Tackling(Match match, Pad pad, Selection selection)
{
    /// <summary>Steps for which a short press of the key makes him go for the ball.</summary>
    private const int LungeSteps = 40;

    /// <summary>
    /// Who is sent at a carrier close by steps up to him and tackles within so
    /// many steps, if the ball isn't in reach at once.
    /// </summary>
    private const int StepInSteps = 110;

    /// <summary>
    /// So long he tries to get round a carrier who shields the ball, before he reaches for it from behind.
    /// </summary>
    private const int RoundSteps = 15;

    private const float StepInRange = 4, FarthestSlide = 6;

    private int pressedAt = -LungeSteps, lungeUntil;

    /// <summary>He presses the key again and again instead of waiting for the moment.</summary>
    private bool hammers;

    /// <summary>Whom the user has sent to tackle, and the carrier whom he means.</summary>
    private Man? tackler, tackled;

    /// <summary>His man goes for the ball: the key is held, or a short press isn't over yet.</summary>
    public bool Presses => pad.Press || match.Now < lungeUntil;

    /// <summary>How well he has waited for the moment in which the ball is in reach, 0 to 1.</summary>
    private float Timing => hammers ? 0 : Calc.Clamp01(1.4f * (1 - (match.Now - pressedAt) / (float)LungeSteps));

    public void StepIn()
    {
        hammers = match.Now - pressedAt < LungeSteps;
        pressedAt = match.Now;
        lungeUntil = match.Now + LungeSteps;
        tackled = null;
        if (selection.Man is not { } man || match.Owner is not { } owner || owner.Side == man.Side) return;
        if (Calc.Distance(man.Position, match.Ball.Ground) > StepInRange) return;
        (tackler, tackled, lungeUntil) = (man, owner, match.Now + StepInSteps);
    }

    /// <summary>The key just pressed asks for a tackle as soon as the ball is in reach.</summary>
    public void Step()
    {
        if (tackled is not null && !MeansHim) StopSteppingIn();
        if (match.Now >= lungeUntil || selection.Man is not { } man) return;
        if (match.Duels.Lunge(man, Timing, match.Now - pressedAt > RoundSteps)) lungeUntil = 0;
    }

    /// <summary>
    /// Until the carrier has played the ball away, the user has another man, or the key is held and means pressing.
    /// </summary>
    private bool MeansHim =>
        match.Owner == tackled && selection.Man == tackler && !(pad.Press && match.Now - pressedAt > LungeSteps);

    private void StopSteppingIn()
    {
        tackled = null;
        lungeUntil = Math.Min(lungeUntil, pressedAt + LungeSteps);
    }

    public void Slide()
    {
        if (selection.Man is not { } man || !match.Live || match.Owner == man) return;
        // It was meant for the man before, from whom the ball has just been played away.
        if (selection.CameUnseen && Calc.Distance(man.Position, match.Ball.Ground) > FarthestSlide) return;
        var toBall = match.Slides.Way(man);
        // Eight directions are too few to hit a ball with: roughly at it means at it.
        const float roughly = 0.6f;
        var stick = Calc.Unit(pad.Stick);
        match.Slides.Start(man, pad.Points && Calc.Dot(stick, toBall) < roughly ? stick : toBall);
    }
}
