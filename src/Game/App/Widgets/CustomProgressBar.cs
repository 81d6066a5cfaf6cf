namespace HV;

/// <summary>A bar that its material draws.</summary>
public sealed class CustomProgressBar : Graphic
{
    public float _value = 1;

    public float Value
    {
        get => _value;
        set
        {
            _value = value;
            material?.Set("_Progress", value);
        }
    }

    public override void Build(UiMesh mesh)
    {
        if (material?.Texture("_MainTex") is { } picture) mesh.Picture(picture, Rect.Rect, new RectF(0, 0, 1, 1), color);
    }
}
