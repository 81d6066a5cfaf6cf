using EngineMessages;

namespace HV;

/// <summary>Shows the highlights after a match, each from two cameras, round and round until the user leaves.</summary>
public sealed class HighlightPlayer
{
    private const float ReplaySpeed = .8f, SkipDelay = 3;
    private const int Passes = 2;

    private readonly TestSample aiMatch;
    private readonly HighlightArchive HighlightArchive;
    private readonly Action quitAction;
    private readonly SceneObject root;
    private readonly Button btnSkip, btnNext;
    private readonly FixedCameras cameras;
    private Routine? co;

    private OfficialsUpdater Officials => aiMatch.GetAIMatchListener<OfficialsUpdater>()!;

    public HighlightPlayer(TestSample aiMatch, HighlightArchive HighlightArchive, Action quitAction, HighlightOverlay overlay)
    {
        this.aiMatch = aiMatch;
        this.HighlightArchive = HighlightArchive;
        this.quitAction = quitAction;
        root = overlay.Owner;
        btnSkip = overlay.skip_icon;
        btnNext = overlay.Button;
        cameras = new FixedCameras(aiMatch.GetAIMatchListener<MatchReplayManager>()!);
        btnSkip.onClick.Add(Quit);
        btnNext.onClick.Add(Next);
    }

    public void Start()
    {
        root.SetActive(true);
        btnNext.Owner.SetActive(true);
        btnSkip.Owner.SetActive(false);
        aiMatch.Run(MonoHelper.delayAction(SkipDelay, () => btnSkip.Owner.SetActive(true)));
        Win_HighlightBanner.ShowBanner("highlight", ABTest.InMatchBannerPosition ? BannerPosition.Bottom : BannerPosition.Top);
        co = aiMatch.Run(load());
    }

    private void Next()
    {
        if (!btnSkip.Owner.ActiveSelf)
        {
            btnSkip.Owner.SetActive(true);
            return;
        }
        // the wipe leads to the next one already
        if (ViewManager.Instance.IsWindowOpen(WindowID.Win_Splash)) return;
        co?.Stop();
        co = aiMatch.Run(load());
    }

    private void Quit()
    {
        if (!root.ActiveSelf) return;
        co?.Stop();
        root.SetActive(false);
        cameras.StopRelayCamera();
        Officials.Show(true);
        TimelineMgr.Instance?.SwitchCamera(TimelineMgr.CameraMode.Game);
        quitAction();
    }

    private IEnumerator load()
    {
        while (true)
        {
            var reading = HighlightArchive.LoadNextHighlight();
            while (!reading.IsCompleted) yield return null;
            if (reading.Exception is { } fault) Log.Error("A highlight could not be read", fault);
            if (reading.IsFaulted || reading.Result is not { } current || CastOf(current) is not { } cast) break;
            // the first one comes out of the dark
            var isSeen = cameras.selectCamera != null && !Wears(cast);
            yield return isSeen ? ChangeCast(current, cast) : ApplyAvatar(current, cast);
            for (var pass = 0; pass < Passes; pass++)
            {
                if (!isSeen || pass > 0) ShowStart(current);
                yield return DoReplay(current);
            }
        }
        Quit();
    }

    /// <summary>The men of a highlight in the order of the models; null when one of them is not of this match.</summary>
    private List<ClubPlayer>? CastOf(ShootHighlightArchiveData record)
    {
        List<ClubPlayer> cast = [];
        for (var place = 0; place < record.PlayersLength; place++)
        {
            var player = aiMatch.getPlayerByClubPlayerId(record.Players(record.PlayersLength - 1 - place));
            if (player?.aiMatchTeamId != place / aiMatch.StarterPlayerCount)
            {
                Log.Warn("A highlight shows a player who is not of this match.");
                return null;
            }
            cast.Add(player.clubPlayer);
        }
        return cast;
    }

    /// <summary>The models look like these men already.</summary>
    private bool Wears(List<ClubPlayer> cast) =>
        cast.Index().All(man => IsDressedAs(aiMatch.Players[man.Index / aiMatch.StarterPlayerCount, man.Index % aiMatch.StarterPlayerCount], man.Item));

    /// <summary>Behind a wipe, so that nobody is seen to turn into his substitute.</summary>
    private IEnumerator ChangeCast(ShootHighlightArchiveData record, List<ClubPlayer> cast)
    {
        var covered = false;
        var wipe = aiMatch.Run(MatchReplayManager.WaitSplash(() => covered = true));
        while (!covered && !wipe.Done) yield return null;
        yield return ApplyAvatar(record, cast);
        // the wipe opens on the new highlight
        ShowStart(record);
        while (!wipe.Done) yield return null;
    }

    /// <summary>Makes each model the man who stood in its place then. No frame paints more than one.</summary>
    private IEnumerator ApplyAvatar(ShootHighlightArchiveData record, List<ClubPlayer> cast)
    {
        foreach (var (place, player) in cast.Index())
        {
            var (team, slot) = Math.DivRem(place, aiMatch.StarterPlayerCount);
            Dress(aiMatch.Players[team, slot], player, team == 0 ? record.HomeJersey : record.AwayJersey, isFirst: slot == 0);
            aiMatch.Players[team, slot].Owner.SetActive(slot < record.Frames(0)!.Value.Playercount(team));
            while (PaintQueue.Busy) yield return null;
        }
    }

    private static bool IsDressedAs(PlayerBoneHolder model, ClubPlayer player) =>
        model.Get<AppearanceData>()?.supplier?.appearancePathInfo.PlayerID == player.id;

    /// <summary>Whoever has left the pitch since has lost his role, and his model may be hidden.</summary>
    private static void Dress(PlayerBoneHolder model, ClubPlayer player, int jersey, bool isFirst)
    {
        model.Get<PlayerRender>()!.ShowMesh();
        if (IsDressedAs(model, player)) return;
        var isKeeper = player.position is [UIPosition.GK, ..] || (isFirst && player.roleInTeam == UIRole.GK);
        TeamAvatarHelper.Apply(model.Owner, jersey, player, isKeeper, OnlyApplyLD: Halvorine.IsLowMemoryDevice());
    }

    private void ShowStart(ShootHighlightArchiveData record)
    {
        Show(record, 0);
        cameras.StartReplayCamera(new Vector3(record.ShootPosX, record.ShootPosY, record.ShootPosZ), Rng.Shared);
        Officials.ClearView(cameras.selectCamera!.Transform.Position, aiMatch.Ball.Position);
        TestSample.Dark?.Resume();
    }

    private IEnumerator DoReplay(ShootHighlightArchiveData record)
    {
        var due = 0f;
        while (true)
        {
            yield return null;
            due += Clock.Delta * ReplaySpeed / ReplayRing.aiframeDt;
            if (due >= record.FramesLength - 2) yield break;
            Show(record, due);
            cameras.UpdateCamera(smooth: true);
        }
    }

    /// <param name="due">The number of a frame, and the part of the way to the next.</param>
    private void Show(ShootHighlightArchiveData record, float due)
    {
        var frame = (int)due;
        aiMatch.UpdateHighlightFrame(record.Frames(frame)!.Value, aiMatch.lerp_t, aiMatch);
        if (due > frame) aiMatch.UpdateHighlightFrame(record.Frames(frame + 1)!.Value, due - frame, aiMatch);
    }
}
