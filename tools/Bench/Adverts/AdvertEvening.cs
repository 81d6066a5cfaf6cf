using System.Collections;
using Common;
using HV;
using Support.Adverts;

namespace Bench.Adverts;

/// <summary>Two friendlies of a new user. Every third load fails; what is shown pays and closes after a second.</summary>
internal sealed class AdvertEvening(TestHost host, ScriptedServices services, string folder)
{
    private const float Frame = .02f, LongestMatch = 900;

    private readonly HashSet<string> kept = [];
    private bool filling = true;

    private static bool InMenu => !MainView.InMatch && ViewManager.Instance.WindowCount == 0;

    public void Play()
    {
        Start();
        PlayFriendly();
        host.Until(() => services.Network.Last(AdFormat.Rewarded).IsLoaded);
        AdsManager.Instance.WatchVideo(successAction: null, failExtra: null, "bench");
        host.Until(static () => !Halvorine.ShowingAd);
        // the network runs dry, so that the promotion takes the place of the last interstitial
        filling = false;
        ABTest.SetRemoteValue("promote_mailbox_level", "2");
        PlayFriendly();
    }

    private void Start()
    {
        services.Network.OnRequest = Answer;
        services.Network.OnShow = static ad => MonoHelper.StartCoroutine(Present(ad));
        AdHosts.Instance.Click = "click.invalid";
        GameStart.Begin();
        host.Until(static () => PlayerSetting.ProfileLoaded);
        ABTest.SetRemoteValue("ExtraLog", "true");
        ABTest.SetRemoteValue("ad_min_interval", "0");
        EasySave.SetInt("match_duration", 1);
        Lessons.Skip();
        host.Until(static () => Halvorine.GameReady);
        host.Run(30);
        services.Network.ReportReady();
        host.Run(30);
    }

    private void Answer(ScriptedAd ad)
    {
        if (ad.Format != AdFormat.Banner && (!filling || services.Network.Requests.Count % 3 == 1)) ad.ReportFailedToLoad("no fill");
        else ad.ReportLoaded();
    }

    private static IEnumerator Present(ScriptedAd ad)
    {
        ad.ReportPaid(new PaidEvent(ad.Format == AdFormat.Banner ? 300 : 4000, "EUR"));
        if (ad.Format == AdFormat.Banner) yield break;
        ad.ReportOpening();
        yield return new WaitReal(1);
        ad.ReportReward();
        ad.ReportClosed();
    }

    private void PlayFriendly()
    {
        var friendlies = FriendlyMatchManager.Instance;
        friendlies.CreateDefaultCup();
        var prematch = ViewManager.Instance.OpenWindow<Win_Prematch>(WindowID.Win_Prematch)!.Fill(friendlies.GetNextMatch()!);
        host.Run(60);
        if (services.Network.Of(AdFormat.Banner) is [{ IsOnScreen: true }]) Keep("banner");
        prematch.BtnPlay.onClick.Invoke();
        host.Until(static () => ViewManager.Instance.CurrentWindowId == WindowID.Win_Formation);
        ScriptedPlayer.AcceptLineUp();
        host.Until(static () => MainView.InMatch);
        host.Until(Step, LongestMatch, Frame);
    }

    /// <summary>Goes on through the breaks and keeps what is new; true when the menu is back.</summary>
    private bool Step()
    {
        if (services.Network.Of(AdFormat.Interstitial).Exists(static ad => ad.IsOnScreen)) Keep("interstitial");
        if (ViewManager.Instance.IsWindowOpen(WindowID.Win_MailBoxRoom))
        {
            Keep("cover");
            host.Click("Win_MailBoxRoom/closeBtn");
        }
        if (Running.Match is not { } match) return InMenu;
        EngineWork.Wait();
        Viewer.SkipReplays(match);
        ScriptedPlayer.SkipScene();
        if (match.CurrentState == AIMatchState.Start) Thread.Sleep(1);
        if (match is { CurrentState: AIMatchState.Runing, matchElapsedTime: > 60 } && !kept.Contains("boards")) KeepBoards();
        if (ViewManager.Instance.GetCurrentWindow() is Win_Statistics { btnHome.Owner.Active: true } window) window.btnHome.onClick.Invoke();
        ScriptedPlayer.AcceptLineUp();
        return false;
    }

    /// <summary>Through a camera of its own, which sees the far side and one end.</summary>
    private void KeepBoards()
    {
        var main = services.Boards.MainCamera!;
        var eye = new SceneObject("boardsCamera");
        eye.Transform.Position = new System.Numerics.Vector3(12, 4, 8);
        eye.Transform.LookAt(new System.Numerics.Vector3(45, 1, 34));
        eye.Add<Camera>().far = main.far;
        main.Enabled = false;
        Keep("boards");
        main.Enabled = true;
        eye.Destroy();
        services.Boards.ReportVisible(services.Boards.Placements[0]);
    }

    private void Keep(string name)
    {
        if (!kept.Add(name)) return;
        host.Run(5);
        host.Shot(Path.Combine(folder, $"{name}.png"));
    }
}
