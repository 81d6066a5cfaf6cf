namespace HV;

/// <summary>A bar that its material draws.</summary>
public sealed class CustomProgressBar : Graphic
{
    /// <summary>What a material without a picture shows.</summary>
    private static readonly Texture2D Plain = new(1, 1, [255, 255, 255, 255]);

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

    public override void Build(UiMesh mesh) => mesh.Picture(material?.Texture("_MainTex") ?? Plain, Rect.Rect, new RectF(0, 0, 1, 1), color);
}
