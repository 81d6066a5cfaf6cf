namespace HV;

/// <summary>Fetches the packs of content that come after the game, each by a task of its own.</summary>
public sealed class PlayAssetDeliverLoader : Singleton<PlayAssetDeliverLoader>
{
    public const string Stadiums = "stadiums";

    private const string StadiumFolder = "Assets/stadium_demo/";

    private readonly Dictionary<string, LoadTask> _tasks = [];

    public IAssetDelivery Delivery { get; set; } = new InstalledPacks(new Dictionary<string, string> { [Stadiums] = StadiumFolder });

    /// <summary>The pack that brings an asset; null for one that the game itself holds, such as the stadium by day.</summary>
    public static string? PackOf(string asset) => asset.StartsWith(StadiumFolder + "stadium_demo_", StringComparison.Ordinal) ? Stadiums : null;

    /// <summary>Every pack counts as available, fetched or not.</summary>
    public bool isExist(string name) => true;

    /// <summary>The folder of a loaded pack. Otherwise null, and the pack is fetched.</summary>
    public string? Load(string name)
    {
        name = Path.ChangeExtension(name, null);
        if (!_tasks.TryGetValue(name, out var task)) _tasks[name] = task = new LoadTask(name);
        if (task is { state: LoadTask.State.loaded, bundle: { } folder }) return folder;
        task.Load(Delivery);
        return null;
    }

    private sealed class LoadTask(string Name)
    {
        private const int MostAttempts = 3;

        private int failedCount;

        public enum State { none, downloading, downloaded, failed, loading, loaded }

        public State state { get; private set; }
        public string? bundle { get; private set; }

        public void Load(IAssetDelivery delivery)
        {
            if (state is State.none or State.failed or State.loaded && failedCount < MostAttempts) MonoHelper.StartCoroutine(Download(delivery));
        }

        private IEnumerator Download(IAssetDelivery delivery)
        {
            state = State.downloading;
            var request = delivery.Request(Name);
            while (request.Status is PackStatus.Pending or PackStatus.WaitingForWifi)
            {
                if (request.Status == PackStatus.WaitingForWifi) yield return delivery.AskForMobileData();
                while (request.Status == PackStatus.WaitingForWifi) yield return null;
                yield return null;
            }
            if (request.Status == PackStatus.Failed)
            {
                Log.Warn($"download failed {Name}=={request.Error}");
                yield return null;
                state = State.failed;
                failedCount++;
                yield break;
            }
            state = State.downloaded;
            Log.Info($"download succeed {Name}=={request.Status}");
            Open(delivery);
        }

        private void Open(IAssetDelivery delivery)
        {
            state = State.loading;
            bundle = delivery.Open(Name);
            Log.Info($"loaded  {Name}");
            state = State.loaded;
        }
    }
}
