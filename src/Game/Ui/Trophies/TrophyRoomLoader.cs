namespace HV;

/// <summary>Puts the window of the trophy room on its canvas.</summary>
public sealed class TrophyRoomLoader : Component
{
    public Camera eye = null!;

    protected override void Awake()
    {
        if (ResourcesManager.Instance.LoadPrefab(ViewManager.baseDir + WindowID.Win_TrophyRoom) is not { } template) return;
        template.Clone(Owner).Get<Win_TrophyRoom>()!.shelf.Eye = eye.Transform;
    }
}
