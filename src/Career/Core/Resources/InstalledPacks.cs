namespace HV;

/// <summary>On a desktop packs are installed with the game: one is delivered when its folder is there.</summary>
/// <param name="folders">The asset folder of each pack.</param>
internal sealed class InstalledPacks(IReadOnlyDictionary<string, string> folders) : IAssetDelivery
{
    public IPackRequest Request(string pack) =>
        Open(pack) != null ? new Answer(PackStatus.Delivered, "") : new Answer(PackStatus.Failed, "NotInstalled");

    public IEnumerator AskForMobileData()
    {
        yield break;
    }

    public string? Open(string pack) =>
        folders.TryGetValue(pack, out var folder) && Device.ContentFolders.Any(root => Directory.Exists(Path.Combine(root, folder))) ? folder : null;

    private sealed record Answer(PackStatus Status, string Error) : IPackRequest;
}
