namespace HV;

/// <summary>The difficulty that the user chose for all matches, from 0 to 4.</summary>
public static class CommonDifficulty
{
    private const int Highest = 4;

    public static int Value => Math.Clamp(EasySave.GetInt("CommonDifficulty"), 0, Highest);
}
