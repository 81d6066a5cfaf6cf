namespace HV;

/// <summary>What must have run, in this order, before the lobby opens.</summary>
internal sealed class StartSteps
{
    private readonly Action[] all =
    [
        static () => ResourcesManager.Instance.SetRemoteAssetBundleLoader(PlayAssetDeliverLoader.Instance),
        StringLoader.Instance.Init,
        SoundEffect.Instance.Init,
        ViewManager.Instance.Init,
        static () => Connection.Instance.AddListener(ViewManager.Instance.ReceiveMessage),
        FixtureFlow.Listen,
        CompetitionFlow.Listen,
        static () => PlayerSetting.RecordReplaced += UserTeamArchives.CheckInit,
        Halvorine.Instance.Init,
        PlayerSetting.LoadNationality,
        ConfigResolution.InitResolution,
        CommentatorBundleLoader.Instance.Load,
        Commentator.ChooseLanguage,
    ];

    private int taken;

    /// <summary>The next step, to be run at once; none when all were taken.</summary>
    public Action? Next => taken < all.Length ? all[taken++] : null;
}
