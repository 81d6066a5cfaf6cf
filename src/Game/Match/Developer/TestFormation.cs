/*
 * Runs a small match against the engine just to ask it for positions. Start builds the markers and
 * starts Preview, which readies the engine, listens, connects and then repeats Ask. Ask sends
 * where ball and men stand now, and ReceiveMessage turns the answer into rest places and lines.
 * Update moves the markers by pointer and key, so the next question carries the change. The index
 * in players, lines and staticPoses means the same man throughout: team times 11 plus his number.
 */
using EngineMessages;

namespace HV;

/// <summary>
/// For developers: shows from above where the engine wants each man for a place of the ball. The left button drags ball and men,
/// the right one marks a man, and F5 puts everybody on his place at rest.
/// </summary>
public sealed class TestFormation : Component
{
    public const string Scene = "Scenes/TestFormation";

    internal const int F5 = Keys.F1 + 4;

    private const int Men = 11, SelectTeam = 1;
    private const float AskSeconds = .1f, LineHeight = .1f, RayLength = 1000;

    /// <summary>
    /// One place for each of the eleven men, mirrored about a second coordinate of 0. Both teams
    /// get the same list.
    /// </summary>
    private static readonly Vector2[] Preset =
    [
        new(-1, 0), new(-.6f, -.9f), new(-.8f, -.3f), new(-.8f, .3f), new(-.6f, .9f),
        new(.2f, -.9f), new(0, -.3f), new(0, .3f), new(.2f, .9f), new(.8f, -.3f), new(.8f, .3f),
    ];

    /// <summary>The home team's, then the away team's.</summary>
    private readonly List<Transform> players = [];

    private readonly List<LineRenderer> lines = [];
    private readonly Vector3[] staticPoses = new Vector3[2 * Men];
    private readonly List<Hit> hits = [];

    private Transform ballPos = null!, selectMark = null!;
    private Transform? selected;

    /// <summary>The marked man of the away team.</summary>
    public int selectPlayer { get; private set; }

    protected override void Start()
    {
        var camera = Camera.Main!.Transform;
        (camera.Position, camera.Rotation) = (new Vector3(0, 70, 0), Turn.Euler(90, 0, 0));
        PreviewShapes.Pitch(Owner);
        selectMark = PreviewShapes.Cube(Owner, "selectMark");
        ballPos = PreviewShapes.Sphere(Owner, "ball", Color.White);
        for (var i = 0; i < 2 * Men; i++)
        {
            var color = i < Men ? new Color(.2f, .4f, 1, 1) : new Color(1, .15f, .15f, 1);
            // The name shows team and number in the log when the marker is picked: i = 14 gives
            // "(1,3)".
            players.Add(PreviewShapes.Sphere(Owner, $"({i / Men},{i % Men})", color));
            lines.Add(PreviewShapes.Line(Owner, color));
        }
        Run(Preview());
    }

    protected override void Update()
    {
        if (Input.KeyDown(F5))
            for (var i = 0; i < players.Count; i++) players[i].Position = staticPoses[i];
        var ray = Camera.Main!.ToRay(Input.Pointer);
        var left = Input.Touches is [var touch, ..] ? touch.Phase : (TouchPhase?)null;
        // A press that hits no marker leaves selected null, so nothing is dragged until the next
        // press.
        if (left == TouchPhase.Began && (selected = Pick(ray)) != null) Log.Info($"select {selected.Owner.Name}");
        if (left == TouchPhase.Ended)
        {
            selected = null;
            Log.Info("select null");
        }
        // Only away men pass: index 14 gives 3, while home man 4 gives -7 and the ball, which is
        // not in players, gives -12.
        if (Input.ButtonDown(MouseButton.Right) && Pick(ray) is { } marker && players.IndexOf(marker) - SelectTeam * Men is >= 0 and var index)
            selectPlayer = index;
        // Finds where the ray meets height 0: from height 70 with a downward direction of -1 the
        // distance is 70. This comes after F5, so a man being dragged stays under the pointer.
        selected?.Position = ray.At(-ray.Origin.Y / ray.Direction.Y);
        // Set last, so that the mark follows a man moved by F5 or by dragging in the same frame.
        selectMark.Position = players[SelectTeam * Men + selectPlayer].Position;
    }

    /// <summary>
    /// The connection is a singleton and would go on calling this component. Removing a listener
    /// that was not yet added does nothing.
    /// </summary>
    protected override void OnDestroy() => Connection.Instance.RemoveListener(ReceiveMessage);

    private Transform? Pick(Ray ray)
    {
        Physics.Ray(ray, RayLength, Layer.Mask(Layers.GamePlayer), hits);
        return hits.Count > 0 ? hits[0].Object.Transform : null;
    }

    private IEnumerator Preview()
    {
        // no game has been started that would carry the engine's news to the main thread
        _ = MonoHelper.Instance;
        SoccerMatchAI.StartEngine();
        while (!SoccerMatchAI.IsReady) yield return null;
        // Listening and connecting come before the match starts: Connect empties the queue of
        // waiting messages and would throw away news of a match already begun, but it keeps the
        // listeners.
        Connection.Instance.AddListener(ReceiveMessage);
        Connection.Instance.Connect();
        SoccerMatchAI.StartMatch(BareMatch());
        Repeat(Ask, 0, AskSeconds);
    }

    /// <summary>
    /// Gives the engine just enough for a match: two teams in the same formation, with players that
    /// have only default values. The user's team is the away team, the same one whose men can be
    /// marked.
    /// </summary>
    private static MatchConfig BareMatch()
    {
        var formation = new Formation();
        formation.Entrys.AddRange(Preset.Select(static place => new FormationEntry { Position = place }));
        formation.Arrange(reorder: true, preset: false);
        var config = new MatchConfig
        {
            Mode = MatchMode.Normal,
            MatchState = MatchState.Playing,
            HasExtraTime = true,
            HasPenalties = true,
            UserControlTeamId = SelectTeam,
            PlayerCount = { Men, Men },
            ConfigString = "\"ai_keyboard\" \"false\"\n",
        };
        for (var team = 0; team < 2; team++)
        {
            var nobodies = Enumerable.Range(0, Men).Select(static _ => new PlayerData());
            config.TeamData.Add(new TeamData { Teamid = team, FormationXml = formation.ToString(), Players = { nobodies } });
        }
        return config;
    }

    private void Ask()
    {
        var question = new FloatValues { Values = { selectPlayer } };
        // The order is the marked man, the ball's X and Z, then X and Z of each man, home team
        // first: 1 + 2 + 44 = 47 numbers.
        foreach (var marker in players.Prepend(ballPos)) question.Values.Add([marker.Position.X, marker.Position.Z]);
        SoccerMatchAI.PreviewFormation(question);
    }

    /// <summary>Each line leads from a man's place at rest through his marker to his place for the ball.</summary>
    private void ReceiveMessage(GameMessage message)
    {
        if ((OpCode)message.OpCode != OpCode.ScFormationPositions) return;
        // Four numbers belong to a man: X and Z at rest, then X and Z for the ball. Numbers 44 to
        // 47, counted from 0, thus go to i = 11, the first away man.
        foreach (var (i, place) in message.Parse<FloatValues>().Values.Chunk(4).Index())
        {
            staticPoses[i] = new Vector3(place[0], LineHeight, place[1]);
            lines[i].SetPoints([staticPoses[i], players[i].Position, new Vector3(place[2], LineHeight, place[3])]);
        }
    }
}
