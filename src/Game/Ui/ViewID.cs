/*
 * Ids of views; ViewManager puts its base directory before them to load prefabs.
 */
namespace Common;

public static class ViewID
{
    public const string Invalid = "";
    public const string MainView = "UI/Windows/MainView";
}
