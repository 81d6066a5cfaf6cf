namespace HV;

/// <summary>Off the pitch: some seconds in the match's picture, then a cut to a place nearer the tunnel. At the end he is hidden.</summary>
internal abstract class LeavePitch : Sequence
{
    private const float FirstWalkSeconds = 5, CloseInSeconds = 2.2f, Overdue = 10;
    private const float Farthest = 70, Spacing = 1.4f;
    private const int Tries = 8;

    /// <summary>Who stands farther to the side than this cosine is brought within so many degrees of the halfway line.</summary>
    private const float Ahead = .7f, FanDegrees = 30;

    /// <summary>A camera that goes before a man who sets out behind this z would end in the tunnel.</summary>
    private const float LastCameraStart = -25;

    private const float WinnersMerit = 20;

    /// <summary>Metres before the man in the picture, behind him and to either side in which the camera wants nobody else.</summary>
    private const float RoomAhead = 15, RoomBehind = 4.5f, RoomBeside = 8;

    private readonly LevalWalkState walk1;
    private readonly TransformState toNextPos;

    protected LeavePitch(TimelinePlayerControler ctr) : base(ctr, "levelMatch")
    {
        walk1 = Add(new LevalWalkState("walk1", ctr));
        walk1.LeadsTo("toNextPos", () => Lasted(FirstWalkSeconds));
        toNextPos = Add(new TransformState(ctr, "toNextPos", "walk2"));
        walk2 = Add(new LevalWalkState("walk2", ctr));
    }

    protected LevalWalkState walk2 { get; }

    /// <summary>The least and the most of his way to the tunnel that is left after the cut.</summary>
    protected abstract Vector2 ShareLeft { get; }

    private Plan Common => Director.Shared(static () => new Plan());

    /// <param name="isWin">Null when he has neither won nor lost.</param>
    public void Start(bool? isWin)
    {
        walk1.Init(isWin, celebration: isWin != null, skipIdle: false, TransitionFromAI: true);
        walk2.Init(isWin, celebration: false, skipIdle: true, TransitionFromAI: false);
        var pos = FreeCutPoint();
        toNextPos.SetTransform(pos, Ground.Facing(pos, LevalWalkState.WayOut(pos)));
        Common.Places[Owner] = pos;
        Common.Cast.Add(this);
        var merit = pos.Z < LastCameraStart ? pos.Z - Farthest : -pos.Z - MathF.Abs(pos.X) / 2 + (isWin == true ? WinnersMerit : 0);
        Common.Light.Takes(Owner, merit);
        OfferToCamera(Common.AtWhistle, isWin == true, CloseInSeconds);
        Begin("walk1");
    }

    internal static Vector3 CutPoint(Vector3 from, Vector2 shareLeft, Rng luck)
    {
        var way = Ground.Towards(Ground.Tunnel, from);
        if (way.Z < Ahead) way = Vector3.UnitZ.Turned(luck.Range(-FanDegrees, FanDegrees));
        var metres = MathF.Min(Vector3.Distance(from, Ground.Tunnel), Farthest) * luck.Range(shareLeft.X, shareLeft.Y);
        return LevalWalkState.ClearOfBenches(Ground.Tunnel + way * metres);
    }

    /// <summary>Cuts to a move that goes before one of the foremost men.</summary>
    /// <param name="mates">Where others of his team walk with him, in metres to his right and ahead. The picture has room for each of them.</param>
    protected void ShootFromNear(string move, params Vector2[] mates)
    {
        if (Common.Light.Man != Owner) return;
        Cameras.PlayCameraAnimation(move).Follow(Owner.Transform, Ground.Facing(Owner.Place, Ground.Tunnel));
        Director.AfterCast = () =>
        {
            ClearView();
            GatherMates(mates);
        };
    }

    /// <summary>Cuts to a move that stands where that man is now and looks against his way out, so that he stays in the picture.</summary>
    protected void ShootFromAhead(string move)
    {
        if (Common.Light.Man != Owner) return;
        Cameras.PlayCameraAnimation(move).StandAt(Owner.Place, heading: Ground.Facing(LevalWalkState.WayOut(Owner.Place), Owner.Place));
        Director.AfterCast = ClearView;
    }

    protected override void Skip() => timer = Overdue;

    protected override void CleanUp() => Owner.Owner.SetActive(false);

    /// <summary>Unseen in the cut, whoever walks before him or beside him falls back.</summary>
    private void ClearView()
    {
        var way = Ground.Towards(Owner.Place, Ground.Tunnel);
        foreach (var other in Common.Places.Keys)
        {
            var offset = other.Place - Owner.Place;
            var ahead = Vector3.Dot(offset, way);
            if (other == Owner || ahead is < -RoomBehind or > RoomAhead || (offset - way * ahead).Length() > RoomBeside) continue;
            // the first becomes the last, and nobody takes another's place
            other.Transform.Position -= way * ((ahead + RoomBehind) * 1.5f);
        }
    }

    /// <summary>Unseen in the cut, the nearest of his team come to his sides, and walk on at his pace.</summary>
    private void GatherMates(Vector2[] places)
    {
        var ahead = Ground.Towards(Owner.Place, Ground.Tunnel);
        var mates = Common.Cast.Where(other => other != this && other.Owner.InGamePlayer?.aiMatchTeamId == Owner.InGamePlayer!.aiMatchTeamId);
        foreach (var (mate, place) in mates.OrderBy(mate => Vector3.Distance(mate.Owner.Place, Owner.Place)).Zip(places).ToList())
        {
            mate.Owner.SetPlayerTransform(Owner.Place + ahead.Turned(90) * place.X + ahead * place.Y, Owner.Transform.Rotation);
            mate.walk2.KeepPaceWith(walk2);
        }
    }

    private Vector3 FreeCutPoint()
    {
        for (var tries = 1; ; tries++)
        {
            var pos = CutPoint(Owner.Place, ShareLeft, Luck);
            if (tries == Tries || Common.Places.Values.All(taken => Vector3.Distance(taken, pos) > Spacing)) return pos;
        }
    }

    private sealed class Plan
    {
        public Dictionary<TimelinePlayerControler, Vector3> Places { get; } = [];
        public List<LeavePitch> Cast { get; } = [];
        public Spotlight AtWhistle { get; } = new();
        public Spotlight Light { get; } = new();
    }
}
