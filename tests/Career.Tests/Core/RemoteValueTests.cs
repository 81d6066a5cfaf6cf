/*
 * Checks the defaults of ABTest, the values Init brings in, and how remote texts are parsed. The
 * values are static, so the constructor goes back to the defaults before each test. SetRemoteValue
 * then changes a key, and the properties show what was made of the text.
 */
namespace Career.Tests.Core;

public sealed class RemoteValueTests : IDisposable
{
    public RemoteValueTests()
    {
        Loop.Reset();
        ABTest.UsingDefaults();
    }

    public void Dispose() => Loop.Reset();

    [Fact]
    public void All_keys_have_their_defaults_and_the_shipped_file_switches_features_on()
    {
        Assert.Equal(53, ABTest.GetDefaultValues().Count);
        Assert.False(ABTest.PlayerDevelopment);
        Assert.Equal(.5f, ABTest.AdjustEarnMultiple);
        Assert.Equal(["adsevent_lv_count", "adsevent_lv_count_over", "rv_count", "iv_count", "time_spent"], ABTest.UserArriveProgressValue.Keys);
        ABTest.Init();
        Assert.True(ABTest.PlayerDevelopment && ABTest.UseMatchSnapshot && ABTest.EnableWomenWorldCup && ABTest.IsReady);
        Assert.Equal(6, ABTest.MatchLenght);
    }

    /// <summary>
    /// An unreadable entry keeps the value it had, here 0.1 in the middle, but a list of two
    /// instead of three gives no rates.
    /// </summary>
    [Theory]
    [InlineData("fatigue_to_injury_rate", "0.2,x,0.3", "0.2 0.1 0.3")]
    [InlineData("fatigue_to_injury_rate", "0.2,0.3", "")]
    public void Injury_rates_keep_what_cannot_be_read(string key, string value, string rates)
    {
        ABTest.SetRemoteValue(key, value);
        Assert.Equal(rates, string.Join(" ", ABTest.FatigueToInjuryRate ?? []));
    }

    /// <summary>
    /// Thresholds are held in millionths, so 0.5 becomes 500000, and the name is trimmed. Without a
    /// name, or with one unreadable number, both results stay empty.
    /// </summary>
    [Theory]
    [InlineData("0.5|1.25; daily ", "500000 1250000", "daily")]
    [InlineData("0.5|1.25", "", "")]
    [InlineData("0.5|x;daily", "", "")]
    public void Revenue_thresholds_are_read_whole_or_not_at_all(string value, string thresholds, string name)
    {
        ABTest.SetRemoteValue("earn_daily_trigger", value);
        // This call reads the thresholds out of the text, so it has to follow SetRemoteValue.
        ABTest.ParseOnNewValue();
        Assert.Equal(thresholds, string.Join(" ", ABTest.EarnDailyTrigger));
        Assert.Equal(name, ABTest.EarnDailyEventName);
    }

    [Fact]
    public void Unreadable_numbers_fall_back_to_the_default()
    {
        ABTest.SetRemoteValue("ad_min_interval", "soon");
        // This text does not switch the ads on.
        ABTest.SetRemoteValue("all_ads_on", "True");
        ABTest.SetRemoteValue("not_a_key", "1");
        Assert.Equal(40, ABTest.AdMinInterval);
        Assert.False(ABTest.AllAdsOn);
        Assert.False(ABTestSave.HasKey("not_a_key"));
    }
}
