namespace Support;

public static class Running
{
    /// <summary>Also one that is still being prepared.</summary>
    public static TestSample? Match => Root<TestSample>();

    /// <summary>What lies on a root of a loaded scene.</summary>
    public static T? Root<T>() where T : Component =>
        Scenes.Loaded.SelectMany(static scene => scene.Roots).Select(static root => root.Get<T>()).FirstOrDefault(static found => found.Alive());
}
