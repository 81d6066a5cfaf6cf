namespace HV;

/// <summary>Turns the named rows of a table into configurations, each once, when it is first asked for.</summary>
/// <param name="parseFunc">Makes the configuration; the row is none for a name that the table lacks.</param>
public sealed class ConfigVariant<T>(string configPath, int nameIdx, Func<string, List<string>?, ConfigVariantID, T> parseFunc, ConfigVariantID id)
{
    private readonly Dictionary<string, T> variantMap = [];
    private List<List<string>> configs = [];

    public T GetVariant(string name)
    {
        if (configs.Count == 0) configs = Util.ReadCsv(configPath, true);
        if (variantMap.TryGetValue(name, out var known)) return known;
        return variantMap[name] = parseFunc(name, configs.Find(row => row[nameIdx] == name), id);
    }
}
