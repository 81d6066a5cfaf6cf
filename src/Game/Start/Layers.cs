namespace Common;

/// <summary>The names of the layers that objects lie on.</summary>
public static class Layers
{
    public const string Default = "Default";
    public const string TransparentFX = "TransparentFX";
    public const string IgnoreRaycast = "Ignore Raycast";
    public const string Water = "Water";
    public const string UI = "UI";
    public const string GamePlayer = "GamePlayer";
    public const string GameWidget = "GameWidget";
    public const string GameWidgetWithOutline = "GameWidgetWithOutline";
    public const string HighPolyPlayer = "highpoly_player";
    public const string Barrier = "barrier";
    public const string Ball = "ball";
    public const string ProfilePicModel = "ProfilePicModel";
    public const string IgnoreBall = "ignore_ball";

    /// <summary>Gives the layers their numbers; before any template is read.</summary>
    public static void Define() => Layer.Define(
        Default, TransparentFX, IgnoreRaycast, Water, UI, GamePlayer, GameWidget, GameWidgetWithOutline,
        HighPolyPlayer, Barrier, Ball, ProfilePicModel, IgnoreBall);

    /// <summary>Puts an object and everything below it on a layer.</summary>
    public static void SetLayerRecursively(SceneObject obj, int layer)
    {
        obj.Layer = layer;
        foreach (var child in obj.Children) SetLayerRecursively(child, layer);
    }
}
