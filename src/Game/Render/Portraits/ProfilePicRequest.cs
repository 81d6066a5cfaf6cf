namespace HV;

/// <summary>Somebody waits for the portrait of a player.</summary>
public sealed class ProfilePicRequest(ClubPlayer player, Action<Texture?, RectF> callBack)
{
    // read on other threads, as a squad's faces are many pictures
    private readonly AsyncOp[] files = [.. TeamAvatarHelper.FilesOfHead(player).Select(Assets.Prepare)];

    public ClubPlayer Players { get; } = player;
    public Action<Texture?, RectF> CallBack { get; } = callBack;
    public PortraitKey Key { get; } = PortraitKey.Of(player);
    public string Subject => $"player {Players.id}";
    public bool Ready => Array.TrueForAll(files, static file => file.Done);
}
