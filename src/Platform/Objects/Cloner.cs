namespace Platform;

/// <summary>Copies object trees.</summary>
internal static class Cloner
{
    public static SceneObject Copy(SceneObject source, SceneObject? parent, bool awake) => throw new NotSupportedException("Copies of object trees");
}
