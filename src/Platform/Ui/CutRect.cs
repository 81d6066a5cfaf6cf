namespace Platform;

/// <summary>A surface with a cut lower right corner, coloured from top to bottom, with a border inside.</summary>
public sealed class CutRect : Image
{
    public float cut;

    /// <summary>Rounds all corners instead.</summary>
    public float round;

    public Color top = Color.White;
    public Color bottom = Color.White;

    /// <summary>The colours run from left to right.</summary>
    public bool sideways;

    public Color border = Color.Clear;
    public float borderWidth;

    public override void Build(UiMesh mesh) =>
        mesh.Surface(Rect.Rect, new Surface(top * color, bottom * color, cut, round, sideways, border * color, borderWidth));
}
