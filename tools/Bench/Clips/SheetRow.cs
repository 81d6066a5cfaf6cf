using System.Globalization;

namespace Bench.Clips;

/// <summary>One row of a contact sheet, written NAME[:DEGREES[:FROM:TO[:METRES[:BONE]]]].</summary>
/// <param name="Round">The camera's way round the man; 0 is his front.</param>
/// <param name="High">Metres that the picture shows.</param>
/// <param name="Bone">What is in the picture's middle, without "Bip01 "; none for the whole man.</param>
internal sealed record SheetRow(AnimationClip Clip, float Round, float From, float To, float High, string? Bone)
{
    public static SheetRow Read(string text)
    {
        var words = text.Split(':');
        float Number(int at, float usual) => at < words.Length ? float.Parse(words[at], CultureInfo.InvariantCulture) : usual;
        var clip = Stage.Clip(words[0]);
        return new(clip, Number(1, 25), Number(2, .2f), Number(3, clip.Length - .15f), Number(4, 2.4f), words.ElementAtOrDefault(5));
    }
}
