/*
 * Sorts the owner's children into lists by the digit in their names and keeps one list active at a
 * time. Unless ManualLod is set, levels come from the PlayerLODController on the same object. When
 * a piece reports a switch, a coroutine applies the remembered level again one frame later.
 */
namespace HV;

/// <summary>Shows the uniform, skin and shoes of one level of detail, and undoes what others switch among them.</summary>
public sealed class PlayerLODTimeline : Component
{
    private static readonly string[] Pieces = ["uniform", "skin", "shoes"];

    /// <summary>Stays at <see cref="ManualLodLevel"/>.</summary>
    public bool ManualLod;

    public int ManualLodLevel;

    /// <summary>
    /// Indexed by the digit, which must be 0 to 3; the controller sends 3 for its forced level.
    /// </summary>
    private readonly List<SceneObject>[] levels = [[], [], [], []];
    private readonly List<DetectEnableEvent> DetactEnableEvents = [];
    private SceneObject? Lod0HeadNode;
    private int currentLevel;

    public void setCurrentLevel(int level)
    {
        currentLevel = level;
        for (var i = 0; i < levels.Length; i++)
            foreach (var piece in levels[i]) piece.SetActive(i == level);
        Lod0HeadNode?.SetActive(level == 0);
    }

    /// <summary>Shows the present level again after a frame.</summary>
    public IEnumerator Refresh()
    {
        yield return null;
        // Read after the wait, so a level set in the meantime wins.
        setCurrentLevel(currentLevel);
    }

    protected override void Start()
    {
        Lod0HeadNode = Owner.Find("player_head_lod0");
        foreach (var child in Owner.Children.Where(static child => Pieces.Any(piece => child.Name.Contains(piece, StringComparison.Ordinal))))
        {
            if (PlayerLODController.LevelIn(child.Name) is not { } level) continue;
            levels[level].Add(child);
            DetactEnableEvents.Add(child.AddComponentNotExist<DetectEnableEvent>());
        }
        setCurrentLevel(ManualLod ? ManualLodLevel : 0);
        if (!ManualLod) Owner.AddComponentNotExist<PlayerLODController>().OnSetLodLevel += setCurrentLevel;
        // Subscribed last, so the switching just above starts no refresh.
        foreach (var watcher in DetactEnableEvents) watcher.EnableChanged += OnPieceSwitched;
    }

    private void OnPieceSwitched(bool on)
    {
        if (Owner.Active) Run(Refresh());
    }
}
