namespace Support.Windows;

/// <summary>The help of the data editor.</summary>
internal sealed class ExplainSample : IWindowSample
{
    public string Window => WindowID.Win_Explain;

    public void Opened(WindowBase window) => Win_Editor.ShowHelp((Win_Explain)window);
}
