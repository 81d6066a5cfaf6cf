namespace HV;

/// <summary>Puts the main menu into the lobby; its template stays loaded for the next return.</summary>
public sealed class MainViewLoader : Component
{
    private static SceneObject? proto;

    static MainViewLoader() => Loop.OnReset(static () => proto = null);

    protected override void Awake()
    {
        proto ??= ResourcesManager.Instance.LoadPrefab("Assets/GameData/UI/Windows/MainView.prefab");
        proto?.Clone(Owner);
    }
}
