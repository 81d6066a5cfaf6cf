namespace Football;

/// <summary>What a man's body does beyond standing, walking and running.</summary>
public enum BodyAction : byte
{
    None,
    InsidePass, Drive, Loft, Volley, Chest, Trap, Touch,
    Header, JumpHeader,
    Block, StandTackle, Slide,
    ThrowIn,
    KeeperSet, KeeperScoop, KeeperCatch, KeeperCatchHigh, KeeperLow, KeeperMid, KeeperHigh, KeeperPunch, KeeperHold, KeeperThrow, KeeperDropKick,
    Stumble, FallForward, FallSide,
    Joy, JoyWings, JoyFist, KneeSlide, Despair, HeadDown, Protest, HandsOnHips, HandsOnKnees, Clap, Wall, PointFlag, Whistle, Point,
    HandOnHip, WipeBrow, Direct, Call,
    Embrace, Clasp, Shake, Pat, HandsBehind, PullSock, AirShirt, StretchThigh,
}
