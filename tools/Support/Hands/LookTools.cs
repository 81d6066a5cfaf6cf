namespace Support;

/// <summary>Opens the developers' tools for kits and looks without the game around them.</summary>
internal static class LookTools
{
    public static void Open(string scene)
    {
        Layers.Define();
        Template.Use(typeof(AvataTest).Assembly);
        PlayerSetting.Savepath = Path.Combine(Device.DataFolder, "save");
        Scenes.Load(scene);
    }

    public static T Open<T>(TestHost host, string scene) where T : Component
    {
        Open(scene);
        host.Run(1);
        return Scenes.Loaded.SelectMany(static loaded => loaded.Roots).SelectMany(static root => root.GetAll<T>()).Single();
    }

    /// <summary>Gives the outfield players of a kit a shirt that doesn't exist.</summary>
    /// <returns>What mends it.</returns>
    public static Action BreakKit(int kit)
    {
        var row = TeamAvatartConfigChache.GetTeamAvatarConfig(kit)[1];
        var shirt = row[1];
        row[1] = "no_such_shirt";
        return () => row[1] = shirt;
    }
}
