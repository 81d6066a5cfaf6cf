using System.Net;

namespace Common;

/// <summary>How the game reaches its match engine.</summary>
public static class CommonConfig
{
    public const string VersionNormal = "Normal", VersionSimple = "Simple";

    public static string ServerIp { get; set; } = Dns.GetHostName();
    public static int ServerPort { get; set; }

    /// <summary>The engine runs in this process and is called directly.</summary>
    public static bool LocalMode { get; set; } = true;

    /// <summary>The computer plays the user's side too, for tests.</summary>
    public static bool AIKeyboard { get; set; }
}
