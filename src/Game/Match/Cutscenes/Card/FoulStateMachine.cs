/*
 * Plays one man's side of a booking, the offender's or the referee's. Start compares Owner with
 * the offender: Answer picks his reaction, while Confront places the referee, the camera and the
 * first card. Either sets anim before Begin enters the single state, which plays it and leads to
 * the end after 4.3 seconds. CleanUp hides the card and brings the officials back.
 */
namespace HV;

/// <summary>The referee shows a card, or the offender takes it.</summary>
internal sealed class FoulStateMachine : Sequence
{
    private const float Seconds = 4.3f, RefereeDistance = 2, Radius = 1.5f;
    private const float CameraDistance = 15, CameraHeight = 6, CameraDegrees = 30;
    private const string FirstOfTwo = "shot_referee_card1";

    /// <summary>From here on a goal or a board may stand between him and the referee or the camera.</summary>
    private static readonly Vector2 Edge = new(46, 32);

    private string anim = "";
    private SceneObject? card;

    public FoulStateMachine(TimelinePlayerControler ctr) : base(ctr, "foul")
    {
        var state = Add("foulState", () => Owner.Play(anim));
        state.OnLogicAction = _ => ChangeCard();
        state.LeadsTo(Over, () => Lasted(Seconds));
    }

    /// <summary>The offender must be started first.</summary>
    public void Start(Booking booking)
    {
        // Confront reads the offender's place and forward, and Answer may just have turned him.
        if (booking.Offender == Owner) Answer(booking.Kind);
        else Confront(booking);
        Cameras.Watch(Owner.Middle, Radius);
        Begin("foulState");
    }

    public void ShowCard(bool redCard)
    {
        card?.SetActive(false);
        var hand = Owner.Bones.body[(int)PlayerBoneHolder.BoneName.right_hand].Owner;
        var name = redCard ? "card_red" : "card_yellow";
        // A card found in this hand under its name is used again, else one is cloned. The prefix
        // card_ also keeps it out of BoneBlend's nodes, which are matched by position.
        card = hand.Find(name) ?? (redCard ? Director.redCardProto : Director.yellowCardProto).Clone(hand);
        card.Name = name;
        card.Layer = Layer.Of(Layers.GamePlayer);
        card.SetActive(true);
    }

    protected override void CleanUp()
    {
        card?.SetActive(false);
        Officials.Show(true);
        // it would cover the foul in the replay
        SceneBanners.CloseEvent();
    }

    private void Answer(CardKind kind)
    {
        anim = kind != CardKind.Yellow ? "redcard_reaction_angry" : Luck.Range(0, 2) == 0 ? "yellowcard_reaction2" : "yellowcard_reaction";
        var (place, forward) = (Owner.Place, Owner.Transform.Forward);
        // At X 50 with forward X .5, 50 > 46 and 50 * .5 > 0, so he looks off the pitch and is
        // turned towards its centre; with forward X -.5 he stays as he is.
        var facesOut = (MathF.Abs(place.X) > Edge.X && place.X * forward.X > 0) || (MathF.Abs(place.Z) > Edge.Y && place.Z * forward.Z > 0);
        if (facesOut) Owner.SetPlayerRotation(Ground.Facing(place, Vector3.Zero));
    }

    private void Confront(Booking booking)
    {
        anim = booking.Kind == CardKind.SecondYellow ? FirstOfTwo : "referee_yellowcard";
        var (place, forward) = (booking.Offender.Place, booking.Offender.Transform.Forward);
        Officials.HideLinesman();
        Owner.SetPlayerTransform(place + forward * RefereeDistance, Turn.LookAlong(-forward));
        var eye = place + forward.Turned(CameraDegrees) * CameraDistance;
        Cameras.Show(Cameras.foul, Ground.BeforeTheStands(eye with { Y = CameraHeight }));
        ShowCard(redCard: booking.Kind == CardKind.Red);
    }

    /// <summary>His hand is at the pocket just then.</summary>
    private void ChangeCard()
    {
        // Only a second yellow passes, once the first clip has run out. When the next clip is
        // current the name no longer matches, so the change isn't repeated.
        if (anim != FirstOfTwo || Owner.AnimatorStateInfo is not { Name: FirstOfTwo, Normalized: >= 1 }) return;
        Owner.Play("shot_referee_card2");
        ShowCard(redCard: true);
    }
}
