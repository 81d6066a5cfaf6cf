namespace HV;

/// <summary>Lets the events of a template change the colour of a graphic, or hide this object.</summary>
public sealed class ChangeGraphicColor : Component
{
    public Graphic target = null!;
    public Color[] colors = [];

    public void ChangeColor(int idx) => target.color = colors[idx];

    /// <summary>The first colour for true, the second for false.</summary>
    public void ChangeColor(bool idx) => ChangeColor(idx ? 0 : 1);

    public void Hide(bool hide) => Owner.SetActive(!hide);
}
