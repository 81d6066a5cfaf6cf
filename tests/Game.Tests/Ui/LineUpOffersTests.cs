using Game.Tests.Ads;
using Schema.Rules;
using Support.Competitions;
using Support.Windows;
using static Game.Tests.Ui.LineUpHand;

namespace Game.Tests.Ui;

/// <summary>Injuries, morale and stamina in the line-up, and its small dialogs.</summary>
public sealed class LineUpOffersTests : IDisposable
{
    private readonly AdvertGame game = new(AdvertGame.Shipped);

    public void Dispose() => game.Dispose();

    [Fact]
    public void One_injured_starter_is_healed_by_a_video_and_the_other_gives_way_to_the_best_substitute()
    {
        var cup = Cups.Begin();
        var team = cup.GetNextMatch()!.UserTeam!;
        var (healed, replaced) = (team.Players[2], team.Players[9]);
        healed.OnInjury(ClubPlayer.InjuryType.Slight, cup);
        healed.SaveInjury();
        replaced.OnInjury(ClubPlayer.InjuryType.Serious, cup);
        var role = replaced.roleInTeam;
        var best = team.Players.Skip(11).Max(player => player.Rating(role));
        Open(team, cup);
        game.Host.Click("Win_Formation/btn_recover_injury");
        game.Wait(1, frame: .1f);
        var rows = game.Host.Widget("Win_Injured").GetAll<InjuredRow>();
        Assert.Equal(["Rounds out: 2", "Rounds out: 0"], rows.Select(static row => row.time.Get<Label>()!.text));
        Assert.Equal("recover_injury_national", rows[0].BtnVideo.VideoLogName);

        Watch(rows[0].BtnVideo);
        Assert.Equal([(false, true), (true, false)], rows.Select(static row => (row.BtnVideo.Owner.Active, row.restore.Active)));
        Assert.Equal((false, true), (IsGrey(healed), IsGrey(replaced)));
        game.Host.Click("Win_Injured/btnClose");
        game.Wait(.5f, frame: .1f);
        Assert.Equal((true, UIRole.SUB, best), (Slot(healed).IsStarter, Slot(replaced).UIRole, Slot(role).player!.Rating()));
    }

    [Fact]
    public void Videos_lift_a_tired_team_of_a_career_and_a_new_player_is_marked_once()
    {
        var career = Careers.Club();
        var (team, league) = (career.UserTeam!, career.Calendar().league);
        foreach (var player in team.Players) (player.staminaConsumption, player.playerState) = (player.stamina / 2, Player.PlayerState.VERY_POOR);
        var (star, injured) = (team.Players[9], team.Players[^1]);
        star.IsNewPlayer = true;
        injured.Record.RecoveryTime = Utils.SecondsSince2022(career.CurrentDate.AddHours(36));
        Assert.Equal(2, injured.TimeToRecover(league));
        game.Events();
        Open(team, league);
        Assert.Equal(2, game.Events("video_fill_rate").Count);
        Assert.Equal([Slot(star)], Window.AllItems.Where(static slot => slot.iconNewPlayer.Active));
        Assert.Equal(("boost_morale__club", "boost_stamina_club"), (Window.btnVideo.VideoLogName, Window.btnRestoreStaminaVideo.VideoLogName));

        Watch(Window.btnRestoreStaminaVideo);
        Assert.InRange(Slot(star).guiPlayer.staminaBar.value, .85f, .95f);
        Watch(Window.btnVideo);
        Assert.DoesNotContain(team.Players, static player => player.playerState == Player.PlayerState.VERY_POOR);
        Assert.Equal((false, true, false), (Window.btnVideo.Owner.Active, Window.btnRestoreStaminaVideo.Owner.Active, Slot(star).iconNewPlayer.Active));
        game.Host.Click("Win_Formation/btnSwitch");
        Assert.False(Window.btnRestoreStaminaVideo.Owner.Active);
    }

    [Fact]
    public void The_small_dialogs_choose_a_kit_and_a_formation_and_lead_on()
    {
        var jersey = (Win_Jersey)WindowSamples.Named("Win_Jersey").Open();
        var team = FriendlyMatchManager.Instance.GetNextMatch()!.UserTeam!;
        game.Wait(.6f, frame: .1f);
        game.Host.Click(jersey.list.Children[1]);
        game.Host.Click("Win_Jersey/btnBefore");
        Assert.Equal((KitIds.Away(team.id), "Away"), (team.HomeJersey, game.Host.TextOf("Win_Jersey/title")));
        Assert.Equal([true, false], jersey.list.GetAll<JerseyChoice>().Select(static kit => kit.chosenMark.Active));
        game.Host.Click(jersey.list.Children[1]);
        Assert.Equal((KitIds.Away(team.id), KitIds.Home(team.id)), (team.HomeJersey, team.AwayJersey));
        jersey.Close();

        List<string> told = [];
        var names = GameData.formationsSequence;
        var chooser = ViewManager.Instance.OpenWindow<Win_ChangeFormation>(WindowID.Win_ChangeFormation)!.Fill(told.Add, inUse: names[1]);
        game.Wait(.6f, frame: .1f);
        Assert.Equal([names[1]], chooser.list.Owner.GetAll<Label>().Where(static name => name.color != Color.White).Select(static name => name.text));
        Assert.Equal(new Vector2(0, -133.2f), chooser.list.Owner.Children[0].Children[0].Rect.AnchoredPosition);
        game.Host.Click(chooser.list.Owner.Children[2]);

        ViewManager.Instance.OpenWindow<Win_CheckInjured>(WindowID.Win_CheckInjured)!.Fill(() => told.Add($"{ViewManager.Instance.WindowCount} open"));
        game.Wait(.6f, frame: .1f);
        game.Host.Click("Win_CheckInjured/btnFormation");
        Assert.Equal([names[2], "0 open"], told);
    }

    private void Open(TeamsData team, IMatchManager competition)
    {
        var opponent = FriendlyMatchManager.Instance.TeamDataManager.GetTeamDataById(10001)!;
        ViewManager.Instance.OpenWindow<Win_Formation>(WindowID.Win_Formation)!
            .Fill(changeFormationAction: null, team, opponent, showOppFormation: true, CloseWhenContinue: true).SetMatchManager(competition);
        game.Wait(1, frame: .1f);
    }

    private void Watch(RewardWithVideo offer)
    {
        game.Host.Click(offer.Owner);
        game.Wait(Win_RewardWait.Seconds + 2, frame: .1f);
    }
}
