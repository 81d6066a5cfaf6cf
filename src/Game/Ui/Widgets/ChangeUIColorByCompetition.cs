namespace HV;

/// <summary>Colours a picture or text by the kind of competition.</summary>
public sealed class ChangeUIColorByCompetition : Component
{
    public Graphic graphics = null!;
    public Color leagueColor, localCupColor, OtherColor;

    /// <param name="type">0 for leagues, 1 for cups of a country, else any other cup.</param>
    public void ChangeColor(int type) => graphics.color = type switch
    {
        0 => leagueColor,
        1 => localCupColor,
        _ => OtherColor,
    };
}
