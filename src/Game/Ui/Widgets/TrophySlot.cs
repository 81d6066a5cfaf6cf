namespace HV;

/// <summary>A trophy in a window: its model, or a picture when it has none.</summary>
public sealed class TrophySlot : Component
{
    private const string Folder = "Assets/Models/Trophy/";
    private const float ModelScale = 150;
    private static readonly Vector3 Foot = new(0, 0, -300);

    /// <summary>Below a trophy that isn't the only one: its competition.</summary>
    public Label? caption;

    private SceneObject? model;
    private string? shown;

    internal static string PathOf(string trophy) => $"{Folder}prefab/{trophy}.prefab";

    /// <param name="isMissed">Somebody else has won it: it doesn't shine.</param>
    public void Show(string trophy, bool isMissed = false)
    {
        Owner.SetActive(true);
        if (shown == trophy) return;
        shown = trophy;
        model?.SetActive(false);
        model?.Destroy();
        model = null;
        var image = Get<RawImage>()!;
        image.Enabled = false;
        var path = PathOf(trophy);
        if (ResourcesManager.Instance.IsFileExist(path)) Place(ResourcesManager.Instance.LoadPrefab(path)!, isMissed);
        else ShowPicture(image, trophy, () => shown == trophy);
    }

    /// <param name="isWanted">Asked when the picture arrives.</param>
    internal static void ShowPicture(RawImage image, string trophy, Func<bool> isWanted) =>
        TrophyPicGenerater.Instance.GetProfilePic(trophy, (texture, part) =>
        {
            if (!image.Alive() || !isWanted()) return;
            image.texture = texture;
            image.uvRect = part;
            image.Enabled = true;
        });

    private void Place(SceneObject template, bool isMissed)
    {
        model = template.Clone(Owner);
        model.Transform.LocalPosition = Foot;
        model.Transform.LocalScale = new Vector3(ModelScale);
        if (isMissed && Assets.Load<Material>($"{Folder}Material/{shown}_locked.mat") is { } dull) model.Get<MeshRenderer>()!.shared = [dull];
    }
}
