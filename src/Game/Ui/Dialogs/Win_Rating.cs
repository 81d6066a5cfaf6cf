namespace HV;

/// <summary>Asks now and then whether the user would rate the game.</summary>
public sealed class Win_Rating : WindowBase
{
    private const string LastTime = "lastPopupRatingTm", Shown = "popupRatingCount", Wins = "ratingMatchCount", Rated = "lastRatingVersion";

    /// <summary>Wins that the next question needs, by the number of questions so far.</summary>
    private static readonly int[] ratingConfig = [0, 2, 4, 6, 8];
    private static readonly DateTime Beginning = new(2022, 1, 1);

    private BannerHelper bannerHelper;

    /// <summary>Where the game can be rated; without an address nobody is asked.</summary>
    public static string StoreAddress { get; set; } = "";

    public static bool CanRate => StoreAddress.Length > 0;

    public override void OnOpen(object? parameter)
    {
        EventLog.LogEvent("showRating");
        bannerHelper.CheckBannerStatus(showBanner: false);
    }

    public override void OnClose()
    {
        bannerHelper.OnLeave();
        base.OnClose();
    }

    public void CloseWindow() => Close();

    public void Rating()
    {
        Rating(initiative: false);
        Close();
    }

    /// <param name="initiative">The user came by himself, from the settings.</param>
    public static void Rating(bool initiative)
    {
        if (initiative) EventLog.LogEvent("clickRating", "initiative", 1);
        EasySave.SetString(Rated, Device.Version);
        Device.OpenUrl(StoreAddress);
    }

    /// <summary>Asks when the last question is long enough ago.</summary>
    public static bool CheckInterval()
    {
        var now = (int)(Clock.Local() - Beginning).TotalMinutes;
        if (!CanRate || ABTest.RatingInterval * 24 * 60 > now - EasySave.GetInt(LastTime)) return false;
        EasySave.SetInt(LastTime, now);
        ViewManager.Instance.OpenWindow(WindowID.Win_Rating);
        EasySave.SetInt(Shown, EasySave.GetInt(Shown) + 1);
        return true;
    }

    public static void CheckPopupRatingViewWhenChampion() => CheckInterval();

    public static void CheckPopupRatingViewWhenMatchFinish(CupMatchBase match)
    {
        if (match.isFinished && !match.IsDraw() && match.UserTeam is { } user && match.GetWinner() == user && ABTest.RatingSwitch) CountWin();
    }

    internal static void CountWin()
    {
        var wins = EasySave.GetInt(Wins) + 1;
        EasySave.SetInt(Wins, wins);
        var shown = EasySave.GetInt(Shown);
        if (shown == 0)
        {
            CheckInterval();
            EasySave.SetInt(Wins, 0);
            return;
        }
        if (HasRated()) return;
        if (wins >= ratingConfig[Math.Min(shown, ratingConfig.Length - 1)] && CheckInterval()) EasySave.SetInt(Wins, 0);
    }

    /// <summary>Who has rated is not asked again, until a certain version forgets it.</summary>
    private static bool HasRated()
    {
        var rated = EasySave.GetString(Rated);
        if (rated != Device.Version && Device.Version == ABTest.ResetRatingVersion)
        {
            EasySave.SetString(Rated, "");
            EasySave.SetInt(Wins, 0);
        }
        return rated.Length > 0;
    }
}
