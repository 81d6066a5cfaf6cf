using Common;
using HV;

namespace Bench.Windows;

/// <summary>The help of the data editor.</summary>
internal sealed class ExplainSample : IWindowSample
{
    public string Window => "Win_Explain";

    public object? Prepare() => null;

    public void Opened(WindowBase window) => ((Win_Explain)window).Fill("edit_explain", Device.OpenUrl, "download_template");
}
