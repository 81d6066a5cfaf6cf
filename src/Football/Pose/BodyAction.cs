namespace Football;

/// <summary>What a man's body does beyond standing, walking and running.</summary>
public enum BodyAction : byte
{
    None,
    InsidePass, Drive, Loft, Volley, Chest, Trap, Touch,
    Header, JumpHeader, DiveHeader,
    Block, StandTackle, Slide,
    ThrowIn,
    KeeperSet, KeeperScoop, KeeperCatch, KeeperCatchHigh, KeeperLow, KeeperMid, KeeperHigh, KeeperPunch, KeeperHold, KeeperThrow, KeeperRoll, KeeperDropKick,
    Stumble, FallForward, FallBack, FallSide, GetUp,
    Joy, JoyWings, JoyFist, KneeSlide, Despair, HeadDown, Protest, HandsOnHips, HandsOnKnees, Clap, Wall, PointFlag, Whistle, Point,
    HandOnHip, WipeBrow, Direct, Call,
}
