namespace HV;

/// <summary>Asks how the user likes the game.</summary>
public sealed class Win_Rating : WindowBase
{
    public static void CheckPopupRatingViewWhenMatchFinish(CupMatchBase match) { }
}
