using LRUCache;

namespace HV;

/// <summary>
/// The pictures that the user or a packet put in place of the game's own, shrunk to what the game shows.
/// Each is read once, on another thread when there is time for it.
/// </summary>
public sealed class EditedTextures
{
    private const int MostBytes = 100 << 20;

    // a large photo takes much memory while it is read
    private static readonly int MostReaders = Math.Clamp(Device.Cores / 2, 1, 3);
    private static readonly SemaphoreSlim Readers = new(MostReaders);

    private readonly Lock gate = new();
    private readonly int most;
    private readonly LRUCache<(ArchivesDetailType, int), Lazy<Sprite?>> pictures;

    private EditedTextures(PictureRoom room)
    {
        Room = room;
        most = MostBytes / room.Bytes;
        pictures = new(most);
        Loop.OnReset(Clear);
    }

    public static EditedTextures Badges { get; } = new(new PictureRoom(256, 256));
    public static EditedTextures Portraits { get; } = new(new PictureRoom(512, 512));

    /// <summary>They are drawn on a template of this size.</summary>
    public static EditedTextures Kits { get; } = new(new PictureRoom(1024, 1536, Stretches: true));

    public PictureRoom Room { get; }

    /// <summary>Reads the user's own pictures while the menu loads, so that no window waits for them; of each kind no more than are kept.</summary>
    public static void ReadAhead()
    {
        // a scripted run has no other thread and waits until a picture is asked for
        if (Background.Inline) return;
        var own = ExternalDataArchives.Pictures().GroupBy(static own => Of(own.Detail))
            .SelectMany(static some => some.Take(some.Key.most).Select(own => some.Key.Find(own.Kind, own.Id, own.Detail))).ToList();
        var some = new ParallelOptions { MaxDegreeOfParallelism = MostReaders };
        Background.Run("reading own pictures", () => Parallel.ForEach(own, some, static picture => _ = picture?.Value), static _ => { });
    }

    /// <summary>Null when nothing takes the place of the game's own picture, or nothing that can be read.</summary>
    public Sprite? Get(ArchivesType kind, int id, ArchivesDetailType detail) => Find(kind, id, detail)?.Value;

    /// <summary>Reads a picture on another thread, so that <see cref="Get"/> answers at once afterwards.</summary>
    public void Prepare(ArchivesType kind, int id, ArchivesDetailType detail)
    {
        if (Find(kind, id, detail) is { IsValueCreated: false } picture) Background.Run("reading a picture", () => picture.Value, static _ => { });
    }

    /// <summary>A picture that can't be written stays until the game ends.</summary>
    public void Save(ArchivesType kind, int id, ArchivesDetailType detail, byte[] bytes, Texture2D texture)
    {
        lock (gate) pictures[Key(kind, id, detail)] = new Lazy<Sprite?>(WholeOf(texture));
        var path = ExternalDataArchives.CalculateImageSavePath(kind, id, detail);
        if (!Util.SaveImage(path, bytes)) return;
        if (detail == ArchivesDetailType.None) ExternalDataArchives.SavePath(kind, id);
        else ExternalDataArchives.SaveDetailInfo(kind, id, detail, path);
    }

    public void Reset(ArchivesType kind, int id, ArchivesDetailType detail)
    {
        if (detail == ArchivesDetailType.None) ExternalDataArchives.RemovePath(kind, id);
        else ExternalDataArchives.RemoveDetailInfo(kind, id, detail);
        lock (gate) pictures.Remove(Key(kind, id, detail));
    }

    public void Clear()
    {
        lock (gate) pictures.Clear();
    }

    private static EditedTextures Of(ArchivesDetailType detail) => detail switch
    {
        ArchivesDetailType.None => Badges,
        ArchivesDetailType.ClubPlayerIcon or ArchivesDetailType.NationalPlayerIcon => Portraits,
        _ => Kits,
    };

    private static (ArchivesDetailType, int) Key(ArchivesType kind, int id, ArchivesDetailType detail) => (detail, ExternalDataArchives.CalculateKey(kind, id));

    private static Sprite WholeOf(Texture2D texture) => new(texture.Name, texture, new RectF(0, 0, texture.Width, texture.Height));

    private Lazy<Sprite?>? Find(ArchivesType kind, int id, ArchivesDetailType detail)
    {
        var key = Key(kind, id, detail);
        lock (gate)
        {
            if (pictures.TryGetValue(key, out var known)) return known;
            if (ExternalDataPacketManager.FileOf(kind, id, detail) is not { } file) return null;
            var found = new Lazy<Sprite?>(() => Read(file, () => Refuse(kind, id, detail)));
            pictures[key] = found;
            return found;
        }
    }

    private Sprite? Read(Func<byte[]?> file, Action refuse)
    {
        Readers.Wait();
        try
        {
            if (file() is not { } bytes) return null;
            if (TakenPicture.Of(bytes, Room) is { } taken) return WholeOf(taken.Texture);
        }
        finally
        {
            Readers.Release();
        }
        MonoHelper.AddTaskToMainThread(refuse);
        return null;
    }

    /// <summary>The game's own picture is shown. A file of the user's is set aside, so that he is told only once.</summary>
    private void Refuse(ArchivesType kind, int id, ArchivesDetailType detail)
    {
        Log.Error($"The picture of {kind} {id} is damaged or too large.");
        PlayerSetting.Troubles.Add(SaveTrouble.PictureRefused);
        var path = ExternalDataArchives.CalculateImageSavePath(kind, id, detail);
        // he may have given another one meanwhile
        if (Get(kind, id, detail) == null && ExternalDataPacketManager.IsEdited(kind, id, detail) && File.Exists(path)) SavedRecord.MoveAside(path);
    }
}
