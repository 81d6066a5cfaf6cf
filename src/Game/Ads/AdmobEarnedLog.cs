/*
 * Gathers each payment of an advert into several running totals and sends a total once it passes
 * its own limit. OnEarned moves the payment to the main thread, where Take restores the stored
 * totals on first use, adds the amount, lets CheckEarnedEvent send what is due and stores the
 * rest. The batch, the purchase and each trigger have separate totals, so sending one leaves the
 * others alone. Take then makes the reports that go out per payment, including the daily and
 * first-day ones.
 */
namespace HV;

/// <summary>Adds up what adverts earn and reports it in batches. Amounts are millionths of the currency, and are stored over restarts.</summary>
public sealed partial class AdmobEarnedLog
{
    private const double Unit = 1e-6, AdRevenueShare = .3;
    /// <summary>
    /// In millionths: a batch goes out at 0.005 of the currency, or at 0.0025 when the last one is
    /// over 12 hours old.
    /// </summary>
    private const int Batch = 5000, LateBatch = 2500, LateSeconds = 12 * 60 * 60;
    private const int MicrosInThousandth = 1000, FirstTrigger = 10;
    private const string RevenueToken = "q5wd8r", PackageId = "game.halvorine";

    private readonly long[] _earnedByFormat = new long[(int)AdFormat.Count];

    /// <summary>Revenue triggers in thousandths, and what each has gathered since it fired.</summary>
    private List<int> _troas = [10, 20, 50, 100];
    /// <summary>
    /// Runs parallel to _troas: the same index means the same trigger. It is empty until LoadEarned
    /// fills it.
    /// </summary>
    private List<long> _troasLTV = [];

    /// <summary>
    /// Millionths since the last batch, millionths since the last purchase report, and the UTC time
    /// of the last batch in seconds.
    /// </summary>
    private long _earnedValue, _fbEarnedValue, _lastCommitTime;
    private string _earnedCurrency = "";
    private bool _initialed;

    /// <summary>Any thread may call.</summary>
    public void OnEarned(AdFormat eventname, object sender, PaidEvent e, string tunnel) =>
        MonoHelper.AddTaskToMainThread(() => Take(eventname, e, tunnel));

    private void Take(AdFormat format, PaidEvent paid, string tunnel)
    {
        if (!_initialed) LoadEarned();
        // Amounts in two currencies cannot be summed. What is due goes out under the old currency,
        // and what remains of these two totals is dropped.
        if (_earnedCurrency.Length > 0 && _earnedValue > 0 && paid.Currency != _earnedCurrency)
        {
            CheckEarnedEvent();
            _earnedValue = _fbEarnedValue = 0;
        }
        // Has to be set before CheckEarnedEvent, which reports under it; SendBatch empties it
        // again.
        _earnedCurrency = paid.Currency;
        // Every later total and report uses this scaled amount, with fractions of a millionth cut
        // off.
        var amount = (long)(paid.Micros * ABTest.EarnMultiple);
        Add(format, amount);
        CheckEarnedEvent();
        // Comes after the check, so that totals which were just sent are stored as zero and not
        // sent again after a restart.
        Store();

        // With real-time logging each payment is tracked here; without it SendBatch tracks the
        // sum. The two conditions exclude each other, so no amount is tracked twice.
        if (ABTest.AdmobEarnSendToAdjust && ABTest.AdjustRealTimeLog) SendAdmob(amount, paid.Currency);
        AdLog.Extra(
            $"earned_detail_{format}",
            new("value", amount), new("currency", paid.Currency), new("precision", paid.Precision.ToString()), new("tunnel", tunnel));
        LogDailyEarn(amount);
        LogNewUserLTV(amount);
        if (ABTest.AdjustADRevenue) SendAdRevenue(amount, paid.Currency);
    }

    private void Add(AdFormat format, long amount)
    {
        _earnedValue += amount;
        _fbEarnedValue += amount;
        _earnedByFormat[(int)format] += amount;
        for (var i = 0; i < _troasLTV.Count; i++) _troasLTV[i] += amount;
    }

    private void LoadEarned()
    {
        _initialed = true;
        // The triggers must be settled before _troasLTV is built from them. The storage key holds
        // the trigger's value, so a reordered list still finds its amounts.
        if (ABTest.EarnTroasTrigger.Count > 0) _troas = [.. ABTest.EarnTroasTrigger];
        _earnedCurrency = EasySave.GetString("admob_earn_currency");
        _earnedValue = EasySave.GetInt("admob_earn_value");
        _fbEarnedValue = EasySave.GetInt("fb_admob_earn_value");
        _troasLTV = _troas.ConvertAll(static trigger => (long)EasySave.GetInt($"admob_earn_high{trigger}"));
        _lastCommitTime = EasySave.GetInt("last_earn_time");
        for (var i = 0; i < _earnedByFormat.Length; i++) _earnedByFormat[i] = EasySave.GetInt($"earn_{(AdFormat)i}");
        _currentDailyEarned = EasySave.GetInt("earn_daily_value");
        _lastDailyEarnDate = EasySave.GetInt("last_earn_daily_date", PlayerSetting.GetCurrentDate());
        _firstDayEarn = EasySave.GetInt("earn_newltv");
    }

    private void Store()
    {
        EasySave.SetInt("admob_earn_value", (int)_earnedValue);
        EasySave.SetInt("fb_admob_earn_value", (int)_fbEarnedValue);
        for (var i = 0; i < _troas.Count; i++) EasySave.SetInt($"admob_earn_high{_troas[i]}", (int)_troasLTV[i]);
        EasySave.SetString("admob_earn_currency", _earnedCurrency);
        for (var i = 0; i < _earnedByFormat.Length; i++) EasySave.SetInt($"earn_{(AdFormat)i}", (int)_earnedByFormat[i]);
    }

    /// <summary>Sends whatever has grown large enough; true when the batch was among it.</summary>
    private bool CheckEarnedEvent()
    {
        // Kept in a local because SendBatch clears the field, while the two checks after it still
        // need the currency.
        var currency = _earnedCurrency;
        var now = Utils.GetUtcTime();
        // A total of 3,000 waits if the last batch was an hour ago, but is sent if that was 13
        // hours ago.
        var due = _earnedValue >= (now - _lastCommitTime <= LateSeconds ? Batch : LateBatch);
        if (due) SendBatch(currency, now);
        CheckPurchase(currency);
        CheckTriggers(currency);
        return due;
    }

    private void SendBatch(string currency, int now)
    {
        LogRevenue("admob_earned", currency, _earnedValue);
        if (ABTest.AdmobEarnSendToAdjust && !ABTest.AdjustRealTimeLog) SendAdmob(_earnedValue, currency);
        _earnedCurrency = "";
        _earnedValue = 0;
        _lastCommitTime = now;
        EasySave.SetInt("last_earn_time", now);
        for (var i = 0; i < _earnedByFormat.Length; i++)
            if (_earnedByFormat[i] > 0) EventLog.LogEvent($"earned2_{(AdFormat)i}", "vv", (int)_earnedByFormat[i]);
        // The split by format covers the same span as the batch, so it starts anew with it.
        Array.Clear(_earnedByFormat);
    }

    private void CheckPurchase(string currency)
    {
        var pending = InUnits(_fbEarnedValue);
        // While any of these conditions fails the total is kept and goes on growing, so a service
        // that starts late gets the whole sum.
        if (!ABTest.EarnSendToFacebook || !OutsideServices.AppEvents.IsInitialized || pending < ABTest.FBEarnValue) return;
        var parameters = new Dictionary<string, string> { ["packagename"] = PackageId };
        OutsideServices.AppEvents.LogPurchase(pending * ABTest.FBEarnMultiple, currency, parameters);
        _fbEarnedValue = 0;
    }

    private void CheckTriggers(string currency)
    {
        for (var i = 0; i < _troas.Count; i++)
        {
            // Trigger 50 is due at 50,000 millionths. The cast to long keeps the product from
            // overflowing an int.
            if (_troasLTV[i] < (long)_troas[i] * MicrosInThousandth) continue;
            // Trigger 10 gives troas_earned, 20 gives troas_earned_002 and 100 gives
            // troas_earned_010. The division drops the last digit, so triggers 20 and 25 would
            // share a name. The whole gathered amount is sent, including what exceeds the trigger.
            LogRevenue(_troas[i] == FirstTrigger ? "troas_earned" : $"troas_earned_{_troas[i] / FirstTrigger:D3}", currency, _troasLTV[i]);
            _troasLTV[i] = 0;
        }
    }

    private static void SendAdmob(long earnedValue, string currency)
    {
        if (!OutsideServices.Attribution.IsInitialized) return;
        OutsideServices.Attribution.Track(new AttributionEvent(RevenueToken, earnedValue * Unit * ABTest.AdjustEarnMultiple, currency));
    }

    private static void SendAdRevenue(long amount, string currency)
    {
        if (!OutsideServices.Attribution.IsInitialized) return;
        // A failure here costs only this report; it is logged and does not reach the main thread's
        // task.
        try
        {
            OutsideServices.Attribution.TrackAdRevenue("admob_sdk", amount * Unit * AdRevenueShare, currency);
        }
        catch (Exception e)
        {
            Log.Info($"The advert's revenue was not tracked: {e.Message}");
        }
    }

    private static void LogRevenue(string name, string currency, long amount) =>
        EventLog.LogEvent(name, [new EventLog.Param(EventLog.ParameterCurrency, currency), new EventLog.Param(EventLog.ParameterValue, amount * Unit)]);

    private static float InUnits(long amount) => (float)(amount * Unit);
}
