namespace HV;

/// <summary>Shows one child for each level of detail: the one with that digit after "lod" in its name.</summary>
public sealed class PlayerLODMatch : Component
{
    /// <summary>Stays at <see cref="ManualLodLevel"/>.</summary>
    public bool ManualLod;

    public int ManualLodLevel;

    private readonly List<SceneObject?> levels = new(3);

    public IReadOnlyList<SceneObject?> Levels => levels;

    public void setCurrentLevel(int level)
    {
        for (var i = 0; i < levels.Count; i++) levels[i]?.SetActive(i == level);
    }

    protected override void Start()
    {
        foreach (var child in Owner.Children)
        {
            if (PlayerLODController.LevelIn(child.Name) is not { } level) continue;
            while (levels.Count <= level) levels.Add(null);
            levels[level] = child;
        }
        setCurrentLevel(ManualLod ? ManualLodLevel : 0);
        if (!ManualLod) Owner.AddComponentNotExist<PlayerLODController>().OnSetLodLevel += setCurrentLevel;
    }
}
