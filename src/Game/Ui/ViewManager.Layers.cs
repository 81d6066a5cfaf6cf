/*
 * Builds the layers under two canvases of one root prefab and keeps them for the code that opens
 * views, windows and covers. Init has to run first: the layers are null until then, and OpenWindow
 * returns null while AllowOpenWindow is false.
 */
namespace Common;

public sealed partial class ViewManager
{
    public SceneObject MatchWidthRoot { get; private set; } = null!;
    public SceneObject MatchWCoverRoot { get; private set; } = null!;
    public SceneObject ViewRoot { get; private set; } = null!;
    public SceneObject WinRoot { get; private set; } = null!;
    public SceneObject TopRoot { get; private set; } = null!;
    public SceneObject CoverRoot { get; private set; } = null!;

    public Camera? UICamera { get; private set; }

    /// <summary>Builds the canvases and layers that all windows live on.</summary>
    public void Init()
    {
        var root = (ResourcesManager.Instance.LoadPrefab(baseDir + "UI/UIRoot") ?? throw new FileNotFoundException("The UI root is missing.")).Clone();
        root.Persist();
        UICamera = root.GetInChildren<Camera>();
        var matchWidth = root.FindDeep("MatchWidthCanvas")!;
        var ui = root.FindDeep("UICanvas")!;
        ui.Get<Canvas>()!.match = .5f;

        MatchWidthRoot = Layer("MatchWidthRoot", matchWidth, -1000);
        MatchWCoverRoot = Layer("MatchWCoverRoot", matchWidth, -1000);
        ViewRoot = Layer("viewRoot", ui, 0);
        WinRoot = Layer("WinRoot", ui, 0);
        // A lower Z is nearer. At the default depth the 25th window on WinRoot lies at -(300 + 24
        // * 400) = -9900, still behind these two layers; a 26th would lie before them.
        TopRoot = Layer("TopRoot", ui, -10000);
        CoverRoot = Layer("CoverRoot", ui, -10000);
        HandSounds.Begin();
        // until the mouse moves, keys are what the user has
        Focus.Visible = true;
        Initialized = AllowOpenWindow = true;
    }

    /// <summary>0 keeps the width of the covers' canvas, 1 its height.</summary>
    public void ChangeMatchWidthRootScaler(float value) => MatchWCoverRoot.GetInParents<Canvas>()!.match = value;

    /// <summary>
    /// Reaches only windows on WinRoot; those on TopRoot or MatchWidthRoot keep their alpha.
    /// </summary>
    public void SetAllWindowAlpha(float alpha) => WinRoot.AddComponentNotExist<CanvasGroup>().alpha = alpha;

    private static SceneObject Layer(string name, SceneObject canvas, float z)
    {
        var layer = new SceneObject(name, canvas, ui: true);
        FillParent(layer);
        // Has to follow FillParent, which sets Z to 0.
        layer.Rect.Z = z;
        return layer;
    }

    private static void FillParent(SceneObject o)
    {
        o.Layer = Platform.Layer.Of("UI");
        o.Rect.LocalScale = Vector3.One;
        o.Rect.Pivot = Vector2.Zero;
        o.Rect.Fill();
        o.Rect.Z = 0;
    }
}
