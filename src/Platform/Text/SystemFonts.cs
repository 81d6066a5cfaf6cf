namespace Platform;

/// <summary>The font files of the operating system.</summary>
internal static class SystemFonts
{
    // tried before all others, because a scan may find a serif or a fancy face first; bold ones stand behind the bar
    private static readonly string[] Preferred =
    [
        "NotoSansArabic-Regular.ttf|NotoSansArabic-Bold.ttf", "NotoSansThai-Regular.ttf|NotoSansThai-Bold.ttf",
        "NotoSansDevanagari-Regular.ttf|NotoSansDevanagari-Bold.ttf", "NotoSansCJK-Regular.ttc|NotoSansCJK-Bold.ttc",
        "segoeui.ttf|segoeuib.ttf", "LeelawUI.ttf|LeelaUIb.ttf", "Nirmala.ttf|NirmalaB.ttf", "Nirmala.ttc|Nirmala.ttc",
        "GeezaPro.ttc|GeezaPro.ttc", "Thonburi.ttc|Thonburi.ttc", "Kohinoor.ttc|Kohinoor.ttc",
    ];

    private static readonly (string Language, string Names)[] Regional =
    [
        ("ja", "YuGothM.ttc|YuGothB.ttc"), ("ja", "meiryo.ttc|meiryob.ttc"), ("ja", "ヒラギノ角ゴシック W3.ttc|ヒラギノ角ゴシック W6.ttc"),
        ("ko", "malgun.ttf|malgunbd.ttf"), ("ko", "AppleSDGothicNeo.ttc|AppleSDGothicNeo.ttc"),
        ("zh-tw", "msjh.ttc|msjhbd.ttc"), ("zh", "msyh.ttc|msyhbd.ttc"), ("zh", "PingFang.ttc|PingFang.ttc"),
        ("zh", "Hiragino Sans GB.ttc|Hiragino Sans GB.ttc"),
    ];

    private static readonly Lazy<Dictionary<string, string>> Files = new(Find);

    /// <summary>Files that may hold a character, the likely ones first, with the place in a collection.</summary>
    public static IEnumerable<(string File, int Index)> Candidates(bool bold, string language)
    {
        var regional = Regional.OrderByDescending(r => language.StartsWith(r.Language, StringComparison.Ordinal)).Select(r => r.Names);
        foreach (var names in Preferred.Concat(regional))
        {
            if (Files.Value.TryGetValue(names.Split('|')[bold ? 1 : 0], out var file)) yield return (file, Member(file, language));
        }
        foreach (var file in Files.Value.Values.Order(StringComparer.Ordinal)) yield return (file, 0);
    }

    // the collection holds the Japanese, Korean and both Chinese forms of the same characters
    private static int Member(string file, string language) =>
        !file.Contains("NotoSansCJK", StringComparison.Ordinal) ? 0 : language switch
        {
            "ko" => 1,
            "zh-cn" or "zh" => 2,
            "zh-tw" => 3,
            "zh-hk" => 4,
            _ => 0,
        };

    private static Dictionary<string, string> Find()
    {
        var found = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (var folder in Folders().Where(Directory.Exists))
        {
            foreach (var file in Directory.EnumerateFiles(folder, "*.?t?", options))
                if (System.IO.Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc") found.TryAdd(NameOf(file), file);
        }
        return found;
    }

    /// <summary>Some systems store a letter and its accent apart.</summary>
    private static string NameOf(string file) => System.IO.Path.GetFileName(file).Normalize();

    private static IEnumerable<string> Folders()
    {
        var user = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        if (OperatingSystem.IsWindows())
            return [Environment.GetFolderPath(Environment.SpecialFolder.Fonts)];
        if (OperatingSystem.IsMacOS())
            return ["/System/Library/Fonts", "/Library/Fonts", System.IO.Path.Combine(user, "Library/Fonts")];
        return ["/usr/share/fonts", "/usr/local/share/fonts", System.IO.Path.Combine(user, ".local/share/fonts"), System.IO.Path.Combine(user, ".fonts")];
    }
}
