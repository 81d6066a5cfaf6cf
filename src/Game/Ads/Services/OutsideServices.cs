namespace HV;

/// <summary>The services outside the game that adverts need. Others are put here before the game starts.</summary>
public sealed class OutsideServices : Singleton<OutsideServices>
{
    private IAdNetwork network = new ShippedAdNetwork();
    private IAttribution attribution = new NoReports();
    private IAppEvents appEvents = new NoReports();
    private IBoardService boards = new EmptyBoardService();

    public static IAdNetwork Network { get => Instance.network; set => Instance.network = value; }
    public static IAttribution Attribution { get => Instance.attribution; set => Instance.attribution = value; }
    public static IAppEvents AppEvents { get => Instance.appEvents; set => Instance.appEvents = value; }
    public static IBoardService Boards { get => Instance.boards; set => Instance.boards = value; }
}
