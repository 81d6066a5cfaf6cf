/*
 * Checks that EventLog holds back properties and events until the analytics service has answered
 * its dependency check. Start makes the settings and runs a frame, after which the nested Service
 * holds the callback in Answer. A test replies through that callback, with null for success or the
 * name of what is lacking, runs frames, and reads what reached Service.
 */
namespace Career.Tests.Core;

public sealed class AnalyticsTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();
    private readonly Service service = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(49, true)]
    [InlineData(50, false)]
    public void Properties_and_events_with_one_text_wait_for_the_service(int matches, bool idIsSent)
    {
        Start();
        // The advertising id goes out below 50 matches: 49 sends it, 50 does not.
        EasySave.SetInt("MatchCount", matches);
        EventLog.SetPlayerInfo("club", "old");
        EventLog.SetPlayerInfo("club", "new");
        EventLog.LogEvent("view", "name", "main");
        EventLog.LogEventOnce("lost", "time", 3);
        Assert.Empty(service.Events);

        service.Answer!(null);
        host.Run(3);
        // The first lost event, logged with a number before the answer, is not delivered, and this
        // repeat adds none either; later also carries a number but comes after the answer and
        // arrives.
        EventLog.LogEventOnce("lost", "time", 3);
        EventLog.LogEvent("later", "time", 4);
        Assert.Equal("new", service.Properties["club"]);
        Assert.Equal(idIsSent ? "view [name, main]; adid [id, abc]; later [time, 4]" : "view [name, main]; later [time, 4]", string.Join("; ", service.Events));
    }

    [Fact]
    public void A_service_that_lacks_something_gets_nothing()
    {
        Start();
        service.Answer!("a library");
        host.Run(3);
        EventLog.LogEvent("view", "name", "main");
        Assert.Empty(service.Events);
        host.Expect("a library");
    }

    private void Start()
    {
        EventLog.Service = service;
        _ = MonoHelper.Instance;
        PlayerSetting.Savepath = Path.Combine(Device.DataFolder, "save");
        new SceneObject("settings").Add<PlayerSetting>();
        host.Run(1);
    }

    private sealed class Service : IAnalytics
    {
        public List<string> Events { get; } = [];
        public Dictionary<string, string> Properties { get; } = [];
        public Action<string?>? Answer { get; private set; }

        public void CheckDependencies(Action<string?> answer) => Answer = answer;
        public void LogEvent(string name, IReadOnlyList<KeyValuePair<string, object>> parameters) => Events.Add($"{name} {string.Join(' ', parameters)}");
        public void SetUserProperty(string key, string value) => Properties[key] = value;
        public void RequestAdvertisingId(Action<bool, string> answer) => answer(true, "abc");
    }
}
