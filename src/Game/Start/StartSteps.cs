namespace HV;

/// <summary>What must have run, in this order, before the lobby opens.</summary>
internal sealed class StartSteps
{
    // the list is made on the thread that reads the scene, where no singleton may come into being
    private readonly Action[] all =
    [
        static () => ResourcesManager.Instance.SetRemoteAssetBundleLoader(PlayAssetDeliverLoader.Instance),
        static () => StringLoader.Instance.Init(),
        static () => SoundEffect.Instance.Init(),
        static () => ViewManager.Instance.Init(),
        static () => Connection.Instance.AddListener(ViewManager.Instance.ReceiveMessage),
        FixtureFlow.Listen,
        CompetitionFlow.Listen,
        static () => PlayerSetting.RecordReplaced += UserTeamArchives.CheckInit,
        static () => Halvorine.Instance.Init(),
        PlayerSetting.LoadNationality,
        ConfigResolution.InitResolution,
        static () => CommentatorBundleLoader.Instance.Load(),
        Commentator.ChooseLanguage,
        TeamAvatartConfigChache.Load,
    ];

    private int taken;

    /// <summary>The next step, to be run at once; none when all were taken.</summary>
    public Action? Next => taken < all.Length ? all[taken++] : null;
}
