namespace HV;

/// <summary>Makes portraits of players: their heads stand in a scene of their own, and many are drawn at once.</summary>
public sealed class ProfilePicGenerater : MonoSingleton<ProfilePicGenerater>
{
    private const int MostAtOnce = 24;
    private const double DressingMilliseconds = 8;

    private readonly Queue<ProfilePicRequest> requestQueue = new();
    private readonly ProfilePicAtlasCache caches = new();
    private PortraitStudio? studio;
    private bool loading;

    /// <summary>The callback gets the texture and the part of it that the portrait fills, at once when it was made before.</summary>
    public void GetProfilePic(ClubPlayer clubPlayers, Action<Texture?, RectF> onGet)
    {
        if (caches.TryGetValue(PortraitKey.Of(clubPlayers), out var texture, out var cell)) onGet(texture, cell);
        else requestQueue.Enqueue(new ProfilePicRequest(clubPlayers, onGet));
    }

    public void GetProfilePic(IEnumerable<ClubPlayer> clubPlayers, Action<Texture?, RectF, ClubPlayer> onGet)
    {
        foreach (var player in clubPlayers) GetProfilePic(player, (texture, cell) => onGet(texture, cell, player));
    }

    /// <summary>Finds the scene once it is loaded.</summary>
    public void Init()
    {
        if (studio is not { IsOpen: true }) studio = PortraitStudio.Find();
    }

    protected override void Initial() => Owner.Persist();

    protected override void Update()
    {
        if (requestQueue.Count == 0) return;
        Init();
        if (studio != null) ConsumeTask(studio);
        else if (!loading)
        {
            // a match has put the scene away
            loading = true;
            Scenes.Load(ScenePath.GenProfilePic).Completed += () => loading = false;
        }
    }

    private void ConsumeTask(PortraitStudio studio)
    {
        if (!requestQueue.Peek().Ready) return;
        var atlas = caches.GetHasSiteAtlas();
        List<PortraitKey> dressed = [];
        var taken = TakeBatch(studio, Math.Min(MostAtOnce, atlas.Free), dressed);
        if (dressed.Count > 0)
        {
            studio.Draw(dressed, atlas);
            Halvorine.MarkNeedUnLoadUnusedAssets();
        }
        foreach (var request in taken)
            if (caches.TryGetValue(request.Key, out var texture, out var cell)) PictureSheet.Try(request.Subject, () => request.CallBack(texture, cell));
    }

    /// <summary>Dresses those who wait, as many as this frame has time for. Who is asked for twice is dressed once.</summary>
    private List<ProfilePicRequest> TakeBatch(PortraitStudio studio, int places, List<PortraitKey> dressed)
    {
        var time = new WorkTime(DressingMilliseconds);
        List<ProfilePicRequest> taken = [];
        while (dressed.Count < places && requestQueue.TryPeek(out var next) && next.Ready)
        {
            taken.Add(requestQueue.Dequeue());
            if (dressed.Contains(next.Key) || caches.TryGetValue(next.Key, out _, out _)) continue;
            if (PictureSheet.Try(next.Subject, () => studio.Dress(dressed.Count, next.Players))) dressed.Add(next.Key);
            if (!time.TryGoOn()) break;
        }
        return taken;
    }
}
