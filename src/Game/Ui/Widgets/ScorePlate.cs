namespace HV;

/// <summary>Lights up the middle of a fixture that has a score or is the user's, and makes room for a second line.</summary>
public sealed class ScorePlate : Component
{
    public Graphic plate = null!;
    public Label text = null!;
    public Color scoreColor, ownColor, textColor;
    public float oneLine, twoLines;

    public void Show(bool hasScore, bool own)
    {
        plate.Owner.SetActive(hasScore || own);
        plate.color = own ? ownColor : scoreColor;
        text.color = hasScore || own ? textColor : Color.White;
        Owner.Rect.SizeDelta = Owner.Rect.SizeDelta with { Y = text.text.Contains('\n') ? twoLines : oneLine };
    }
}
