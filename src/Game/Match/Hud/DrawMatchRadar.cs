using Schema.Rules;

namespace HV;

/// <summary>A small map of the pitch with all players and the ball.</summary>
public sealed class DrawMatchRadar : Component
{
    private const string Key = "match_radar";
    private const float HalfPitchLength = 55, HalfPitchWidth = 36, BallScale = .7f, Buried = -5;

    /// <summary>A dot that differs less from the map's ground would look like an empty ring.</summary>
    private const float LeastContrast = 17, Brighter = 1.1f;

    /// <summary>The map's dark green with the grass that shines through.</summary>
    private static readonly Vector3 Ground = new(.15f, .28f, .16f);

    /// <summary>From the upper left corner, where the lengthwise camera shows no goal.</summary>
    private static readonly Vector2 Aside = new(48, -256);

    public SceneObject _dotTemplate = null!;

    /// <summary>Rings around the dots of the controlled player and of the ball, which a team in white would hide.</summary>
    public SceneObject playerMark = null!, ballMark = null!;

    private TestSample sample = null!;
    private UIPlayerInfo signs = null!;
    private float radarlength, radarwidth;
    private RectTransform[,]? _dotPlayers;
    private RectTransform ball = null!;
    private Vector2 below;
    private bool drawing;

    public static bool IsRadarActive() => EasySave.GetInt(Key) == 1;
    public static void SaveRadarActive(bool show) => EasySave.SetInt(Key, show ? 1 : 0);

    public void OnActive(bool show)
    {
        Owner.SetActive(show);
        if (show == drawing) return;
        drawing = show;
        if (show) sample.playerUpdators += UpdateFrame;
        else sample.playerUpdators -= UpdateFrame;
    }

    public void UpdateFrame(PlayerBoneHolder[,] players)
    {
        var dots = _dotPlayers ??= MakeDots(players);
        for (var team = 0; team < dots.GetLength(0); team++)
            for (var i = 0; i < dots.GetLength(1); i++)
                if (players[team, i] is var man && man.Alive()) Place(dots[team, i], man);
        ballMark.Rect.AnchoredPosition = ball.AnchoredPosition = TransferPostion(sample.Ball.Owner);
        playerMark.SetActive(signs.controlledPlayer.Alive());
        if (signs.controlledPlayer.Alive()) playerMark.Rect.AnchoredPosition = TransferPostion(signs.controlledPlayer);
    }

    public Vector2 TransferPostion(PlayerBoneHolder man) => TransferPostion(man.Owner);

    public Vector2 TransferPostion(SceneObject thing)
    {
        var at = thing.Transform.LocalPosition;
        return new Vector2(Math.Clamp(at.X / HalfPitchLength, -1, 1) * radarlength, Math.Clamp(at.Z / HalfPitchWidth, -1, 1) * radarwidth);
    }

    protected override void Start()
    {
        (radarlength, radarwidth) = (Owner.Rect.Size.X / 2, Owner.Rect.Size.Y / 2);
        sample = Owner.GetInParents<TestSample>()!;
        signs = sample.Owner.GetInChildren<UIPlayerInfo>()!;
        sample.OnShowHideRadar += OnActive;
        below = Owner.Rect.AnchoredPosition;
        Win_Setting.OnCameraChanged.AddListener(FindPlace);
        FindPlace();
        OnActive(IsRadarActive());
    }

    protected override void OnDestroy()
    {
        if (sample == null) return;
        sample.OnShowHideRadar -= OnActive;
        Win_Setting.OnCameraChanged.RemoveListener(FindPlace);
        if (drawing) sample.playerUpdators -= UpdateFrame;
    }

    /// <summary>The lengthwise camera has one of the goals at the foot of the picture. The map then stands upright, as the pitch is seen.</summary>
    private void FindPlace()
    {
        var lengthwise = Win_Setting.GetCameraMode() != 0;
        var place = Owner.Rect;
        place.LocalRotation = Turn.Euler(0, 0, lengthwise ? 90 : 0);
        place.AnchorMin = place.AnchorMax = lengthwise ? Vector2.UnitY : new Vector2(.5f, 0);
        // its upper right corner has come to the upper left
        place.Pivot = lengthwise ? Vector2.One : new Vector2(.5f, 0);
        place.AnchoredPosition = lengthwise ? Aside : below;
    }

    /// <summary>The model of a man who is off lies deep below the centre spot.</summary>
    private void Place(RectTransform dot, PlayerBoneHolder man)
    {
        dot.Owner.SetActive(man.Transform.LocalPosition.Y > Buried);
        dot.AnchoredPosition = TransferPostion(man);
    }

    /// <summary>All of a team have the colour of its shirts, the goalkeeper too.</summary>
    private RectTransform[,] MakeDots(PlayerBoneHolder[,] players)
    {
        var dots = new RectTransform[players.GetLength(0), players.GetLength(1)];
        for (var team = 0; team < dots.GetLength(0); team++)
            for (var i = 0; i < dots.GetLength(1); i++) dots[team, i] = Dot(ClearOfGround(KitColour.Of(sample.Fixture, away: team == 1)));
        playerMark.SiblingIndex = Owner.Children.Count - 1;
        ballMark.SiblingIndex = Owner.Children.Count - 1;
        ball = Dot(Color.White);
        ball.Owner.Get<CutRect>()!.border = Styles.ParseColor("ink");
        ball.LocalScale = new Vector3(BallScale);
        _dotTemplate.SetActive(false);
        return dots;
    }

    /// <summary>A dark green shirt is shown in a brighter green.</summary>
    internal static Color ClearOfGround(Color shirt)
    {
        var shown = new Vector3(shirt.R, shirt.G, shirt.B);
        while (SeenColour.Contrast(shown, Ground) < LeastContrast) shown *= Brighter;
        return new Color(shown.X, shown.Y, shown.Z);
    }

    private RectTransform Dot(Color color)
    {
        var dot = _dotTemplate.Clone(Owner);
        dot.SetActive(true);
        var disc = dot.Get<CutRect>()!;
        disc.top = disc.bottom = color;
        return dot.Rect;
    }
}
