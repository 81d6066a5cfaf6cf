namespace HV;

public sealed partial class UIPlayerInfo
{
    private const float TiredBelow = .3f;

    /// <summary>An opponent must be so many metres nearer to the ball to take over the name.</summary>
    private const float NearerBy = .25f;

    private static readonly Vector3 UnderThePitch = new(0, -10, 0);
    private static readonly Vector2 NameSize = new(170, 56);
    private static readonly Color Fresh = Styles.ParseColor("stamina"), Tired = Styles.ParseColor("tired");

    /// <summary>The camera of a set piece sees men from near.</summary>
    private const float HeightAtSetPieces = 1.9f;

    /// <summary>Metres beside a man at a penalty, and above the ground.</summary>
    private const float Aside = .45f, ChestHeight = 1.2f;

    /// <summary>Who is no farther from the ball has it at his feet.</summary>
    private const float AtFeet = 1.5f;

    private float NameAbove => AimsSetPiece ? HeightAtSetPieces : NameHeight;

    private Label nameText = null!, opponentText = null!;
    private Image stamina = null!;
    private int nameSide = 1;
    private InGamePlayer? closestToBallPlayer;

    // whose names stand in the signs
    private InGamePlayer? named, opponent;

    public PlayerBoneHolder? controlledPlayer { get; private set; }

    /// <summary>The opponent who has the ball.</summary>
    internal PlayerBoneHolder? Rival =>
        !match.Offensive && closestToBallPlayer is { playerBoneHolder: { } model } man && Distance(man) < AtFeet ? model : null;

    protected override void Awake()
    {
        (nameText, opponentText) = (PlayerName.Find("Text")!.Get<Label>()!, PlayerName2.Find("Text")!.Get<Label>()!);
        stamina = PlayerName.FindDeep("Image")!.Get<Image>()!;
    }

    private void UpdateSelected(InGamePlayer? man)
    {
        if (man?.playerBoneHolder is { } model) ShowControlled(man, model);
        else ShowNobody();
    }

    private void ShowControlled(InGamePlayer man, PlayerBoneHolder model)
    {
        beforeKickOff = false;
        var at = model.Transform.Position;
        controlledPlayer = model;
        playerPos = at with { Y = 0 };
        selected.Transform.Position = at with { Y = .03f };
        ShowName(man);
        PlaceName(at);
        KeepInSight(at);
        if (man.aiMatchPlayerId == preSwitchId) HidePreSwitchFlag();
    }

    /// <summary>The camera moves after the frame is shown, and after a replay it jumps; the names would be drawn where it stood before.</summary>
    private void KeepNamesInPlace()
    {
        if (PlayerName.ActiveSelf && controlledPlayer.Alive())
        {
            PlaceName(controlledPlayer.Transform.Position);
            KeepInSight(controlledPlayer.Transform.Position);
        }
        if (PlayerName2.ActiveSelf && opponent?.playerBoneHolder is { } rival) PlaceOpponent(rival);
    }

    /// <summary>At a penalty the name stands beside the man, or it would cover the goal.</summary>
    private void PlaceName(Vector3 man)
    {
        var beside = cameraModel == InGameCameraModel.PENALTY;
        nameMark.SetActive(!beside);
        if (!beside || Camera.Main is not { } camera)
        {
            FollowPlayer(PlayerName, man with { Y = NameAbove });
            return;
        }
        // on the side that is away from the ball
        var aside = Vector3.Dot(man - match.Ball.Position, camera.Transform.Right);
        // a goalkeeper sways behind the ball, and his name must not jump with him
        if (MathF.Abs(aside) > Aside) nameSide = MathF.Sign(aside);
        FollowPlayer(PlayerName, man with { Y = ChestHeight } + camera.Transform.Right * nameSide * Aside);
        PlayerName.Rect.AnchoredPosition += new Vector2(nameSide * NameSize.X / 2, 0);
    }

    private void ShowNobody()
    {
        (playerPos, controlledPlayer) = (null, null);
        edgePointer.SetActive(false);
        selected.Transform.Position = UnderThePitch;
        if (!beforeKickOff) HideNames();
    }

    private void ShowName(InGamePlayer man)
    {
        PlayerName.SetActive(true);
        if (named != man) nameText.text = man.clubPlayer.RealName;
        named = man;
        player1RedCard.SetActive(man.RedCard);
        player1YellowCard.SetActive(man.YellowCard);
        SetStamina(1 - man.ingameFatigues);
    }

    private void SetStamina(float value)
    {
        stamina.fillAmount = value;
        stamina.color = value >= TiredBelow ? Fresh : Tired;
    }

    private void ShowOpponent()
    {
        closestToBallPlayer = GetPlayerClosestToBall();
        // over the taker of a penalty it would seem to name the goalkeeper behind him
        var seen = cameraModel != InGameCameraModel.PENALTY && closestToBallPlayer is { playerBoneHolder.Owner.Active: true };
        PlayerName2.SetActive(seen);
        if (!seen) return;
        var man = closestToBallPlayer!;
        if (opponent != man) opponentText.text = man.clubPlayer.RealName;
        opponent = man;
        player2RedCard.SetActive(man.RedCard);
        player2YellowCard.SetActive(man.YellowCard);
        PlaceOpponent(man.playerBoneHolder!);
        // in a duel the names would cover each other
        var apart = Vector2.Abs(PlayerName2.Rect.AnchoredPosition - PlayerName.Rect.AnchoredPosition);
        if (PlayerName.ActiveSelf && apart.X < NameSize.X && apart.Y < NameSize.Y) PlayerName2.SetActive(false);
    }

    private void PlaceOpponent(PlayerBoneHolder man) => FollowPlayer(PlayerName2, man.Transform.Position with { Y = NameAbove });

    private InGamePlayer? GetPlayerClosestToBall()
    {
        InGamePlayer? nearest = null;
        var best = 100000f;
        foreach (var man in match.inGamePlayers[match.OpponentId])
        {
            if (man.benched || man.playerBoneHolder == null || Distance(man) is var distance && distance >= best) continue;
            (nearest, best) = (man, distance);
        }
        var before = closestToBallPlayer;
        var staysNear = before is { benched: false, playerBoneHolder: not null } && MathF.Abs(Distance(before) - best) < NearerBy;
        return staysNear ? before : nearest;
    }

    private float Distance(InGamePlayer man) => Vector3.Distance(man.playerBoneHolder!.Transform.Position, match.Ball.Position);
}
