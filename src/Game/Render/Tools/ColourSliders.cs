/*
 * Turns three sliders into a colour: a moved slider recolours the swatch and then raises Changed,
 * whose listeners read the new value from Colour.
 */
namespace HV;

/// <summary>Picks a colour by its red, green and blue.</summary>
public sealed class ColourSliders : Component
{
    public Slider red = null!, green = null!, blue = null!;
    public Graphic swatch = null!;

    public event Action? Changed;

    public Color Colour => new(red.value, green.value, blue.value);

    protected override void Awake()
    {
        // Shows the starting colour without raising Changed.
        swatch.color = Colour;
        foreach (var slider in (Slider[])[red, green, blue]) slider.onChange.Add(OnSlid);
    }

    private void OnSlid(float value)
    {
        swatch.color = Colour;
        Changed?.Invoke();
    }
}
