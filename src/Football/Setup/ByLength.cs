namespace Football;

/// <summary>
/// Short matches need more chances a minute, or most would end without a goal: defenders see and do a little less.
/// Each value lies between the one tuned for matches of eleven minutes and the one for five, or beyond them.
/// </summary>
/// <param name="haste">0 for eleven minutes, 1 for five.</param>
internal sealed class ByLength(float haste)
{
    public static ByLength Usual { get; } = new(0);

    /// <summary>With only a part of what the length changes.</summary>
    public ByLength Eased(float share) => new(haste * share);

    /// <summary>Times the usual while that a man keeps the ball before he looks for a pass.</summary>
    public float TimeOnBall { get; } = Calc.Mix(1.3f, 0.5f, haste);

    /// <summary>Times its chance that a shot is worth to a man.</summary>
    public float ShotWorth { get; } = Calc.Mix(3.7f, 7, haste);

    /// <summary>The chance to score from which a man shoots at the first touch.</summary>
    public float FirstTimeFrom { get; } = Calc.Mix(0.065f, 0.13f, haste);

    /// <summary>Times the usual rate of runs behind the defence.</summary>
    public float RunRate { get; } = Calc.Mix(0.6f, 1.9f, haste);

    /// <summary>How long a man who missed his tackle is out of it.</summary>
    public float BeatenSteps { get; } = Calc.Mix(52, 56, haste);

    /// <summary>Slides in a second in which one is possible.</summary>
    public float SlideRate { get; } = Calc.Mix(0.1f, 0.85f, haste);

    /// <summary>Metres from the middle beyond which a clearance goes towards the touchline, and how much wider.</summary>
    public float ClearsOutwardsFrom { get; } = Calc.Mix(20, 8, haste);
    public float ClearanceWidth { get; } = Calc.Mix(0, 15, haste);

    /// <summary>The share of his reach that a keeper has.</summary>
    public float KeeperReach { get; } = Calc.Mix(0.83f, 0.7f, haste);

    /// <summary>Metres from the middle of the goal beyond which a keeper turns the ball round the post.</summary>
    public float ParriesOutFrom { get; } = Calc.Mix(0.7f, 0.3f, haste);

    /// <summary>Metres from his place beyond which a man runs there.</summary>
    public float HurriesFrom { get; } = Calc.Mix(18, 17.5f, haste);

    /// <summary>The share of a carrier's run that a defender goes along with.</summary>
    public float RunReading { get; } = Calc.Mix(0.2f, 0, haste);

    /// <summary>How much sides differ in their patience.</summary>
    public float PatienceSpread { get; } = Calc.Mix(0.15f, 0.17f, haste);

    /// <summary>The chance to cut out a pass, before the ball's speed is taken off.</summary>
    public float Interception { get; } = Calc.Mix(0.95f, 0.86f, haste);

    /// <summary>Times as eager to tackle in the own box.</summary>
    public float EagernessInBox { get; } = Calc.Mix(1, 1.4f, haste);

    /// <summary>Added to the chance to win a tackle.</summary>
    public float TackleBonus { get; } = Calc.Mix(0, -0.4f, haste);

    /// <summary>That a missed tackle, or a keeper who comes too late, takes the man.</summary>
    public float FoulChance { get; } = Calc.Mix(0.32f, 0.95f, haste);
    public float KeeperFoulChance { get; } = Calc.Mix(0.25f, 0.55f, haste);

    /// <summary>Until a side sees what the other has done.</summary>
    public float NoticeSteps { get; } = Calc.Mix(23, 72, haste);

    /// <summary>Metres above his height at which a man meets a ball in the box.</summary>
    public float Leap { get; } = Calc.Mix(0.5f, 0.25f, haste);
}
