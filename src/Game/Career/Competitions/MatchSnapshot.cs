using Srv;

namespace HV;

/// <summary>The file from which an interrupted match goes on.</summary>
public sealed class MatchSnapshot(bool enable, string subPath)
{
    public bool Enable { get; } = enable;
    public string subPath { get; } = subPath;
    public ClientMatchSnapshot ClientSnapshot { get; private set; } = new();
    public bool HasSnapshot => false;

    public void Delete() => ClientSnapshot = new ClientMatchSnapshot();
}
