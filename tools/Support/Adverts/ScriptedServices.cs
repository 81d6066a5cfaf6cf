namespace Support.Adverts;

/// <summary>Puts all four scripted services in place of the shipped ones, and keeps the analytics events of the log.</summary>
internal sealed class ScriptedServices : IDisposable
{
    private const string EventMark = "event ";

    public ScriptedServices()
    {
        OutsideServices.Network = Network;
        OutsideServices.Attribution = Attribution;
        OutsideServices.AppEvents = AppEvents;
        OutsideServices.Boards = Boards;
        Log.Written += Listen;
    }

    public ScriptedAdNetwork Network { get; } = new();
    public ScriptedReports Attribution { get; } = new();
    public ScriptedReports AppEvents { get; } = new();
    public ScriptedBoards Boards { get; } = new();

    /// <summary>Each is its name and its parameters, such as "video_success pos:coins".</summary>
    public List<string> Events { get; } = [];

    public void Dispose() => Log.Written -= Listen;

    private void Listen(LogLevel level, string text)
    {
        if (text.StartsWith(EventMark, StringComparison.Ordinal)) Events.Add(text[EventMark.Length..].TrimEnd());
    }
}
