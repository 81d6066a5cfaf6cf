namespace Support.Windows;

internal sealed class SeasonInfoSample : IWindowSample
{
    public string Window => WindowID.Win_SeasonInfo;

    public object? Prepare() => SampleCompetitions.Begun(isMaster: false);
}
