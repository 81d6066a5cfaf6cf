namespace HV;

/// <summary>Lights up the middle of a fixture that has a score or is the user's, and makes room for a note below the score.</summary>
public sealed class ScorePlate : Component
{
    private const float NoteMargins = 8;

    public Graphic plate = null!;
    public Label text = null!, note = null!;
    public Color scoreColor, ownColor, textColor;

    /// <summary>Without a note, and with the longest one. A plate is no wider than its note, so that it keeps off the badges.</summary>
    public Vector2 small, large;

    /// <summary>The height of the note.</summary>
    public float noteLine;

    public void Show(bool hasScore, bool own, string about)
    {
        plate.Owner.SetActive(hasScore || own);
        plate.color = own ? ownColor : scoreColor;
        text.color = hasScore || own ? textColor : Color.White;
        (note.text, note.color) = (about, textColor);
        var room = about.Length == 0 ? 0 : noteLine;
        note.Rect.SizeDelta = note.Rect.SizeDelta with { Y = room };
        text.Rect.OffsetMin = text.Rect.OffsetMin with { Y = room };
        var wide = Math.Clamp(note.Preferred.X + NoteMargins, small.X, large.X);
        Owner.Rect.SizeDelta = room > 0 ? large with { X = wide } : small;
    }
}
