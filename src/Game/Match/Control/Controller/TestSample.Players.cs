namespace HV;

public sealed partial class TestSample
{
    public PlayerBoneHolder[,] Players { get; private set; } = new PlayerBoneHolder[2, StarterCount];
    public InGamePlayer[][] inGamePlayers { get; private set; } = [[], []];

    public InGamePlayer? getPlayerById(int id) => Find(p => p.aiMatchPlayerId == id);
    public InGamePlayer? getPlayerByClubPlayerId(int id) => Find(p => p.databaseId == id);

    /// <summary>A team's players in the order of their numbers in the engine.</summary>
    public List<InGamePlayer> GetPlayersByAITeamId(int id) => [.. inGamePlayers[id].OrderBy(p => p.aiMatchPlayerId)];

    /// <summary>The first listener of exactly this type.</summary>
    public T? GetAIMatchListener<T>() where T : MatchListener => (T?)MatchMessagesCenter.Listeners.FirstOrDefault(l => l.GetType() == typeof(T));

    private InGamePlayer? Find(Func<InGamePlayer, bool> fits) => inGamePlayers[0].FirstOrDefault(fits) ?? inGamePlayers[1].FirstOrDefault(fits);
}
