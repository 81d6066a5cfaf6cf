namespace Platform;

/// <summary>Sizes and places everything that layout components steer.</summary>
internal static class UiLayout
{
    public static void Run()
    {
        foreach (var canvas in Canvas.All) canvas.FitWindow();
    }
}
