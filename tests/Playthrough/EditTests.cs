using static Playthrough.Visitor;

namespace Playthrough;

public sealed class EditTests : IDisposable
{
    private const string Editor = "Win_Editor", TeamName = "Harbour Rovers", ShortName = "HRB", PlayerName = "Åke Östman";
    private const int Number = 77, Edited = 1;

    private readonly Evening evening = new("edit");

    private List<EditorItem> Items => evening.Host.Widget(Editor).GetAll<EditorItem>(inactive: false);

    public void Dispose() => evening.Dispose();

    [PictureFact]
    public void Names_and_a_number_from_the_editor_are_in_the_match_after_a_restart()
    {
        var mouse = WithMouse(evening);
        mouse.Use("MainView/btnContinue", $"{Prematch}/btn_play_tip", $"{LineUp}/btnEdit");
        evening.Await(Editor);
        Write(Items[Edited].NameBg!, PlayerName);
        Write(Items[Edited].coatNum!, $"{Number}");
        evening.Keep("players");
        mouse.Use($"{Editor}/t_team");
        Write(Items[0].NameBg!, TeamName);
        Write(Items[0].NameAbbrBg!, ShortName);
        evening.Keep("team");
        mouse.Back($"{Editor}/back");
        evening.Keep("line-up");

        evening.Restart();
        evening.Album.TurnPage();
        var keys = WithKeys(evening);
        keys.Use("MainView/btnContinue");
        keys.EnterStadium();
        keys.LearnKeys();
        keys.AwaitPlay();
        var match = Evening.Match!;
        Assert.Contains(match.uiCanvas.GetAll<Label>(inactive: false), static label => label.text == ShortName);
        var model = match.inGamePlayers[match.UserTeamId][Edited].playerBoneHolder!;
        Assert.Equal(Number, TeamAvatarHelper.GetNumberByCoatPath(model.Get<AppearanceData>()!.supplier!.appearancePathInfo.CoatNumberPath));

        keys.Play(() => evening.Album.Sight == nameof(TimelineType.NormalCelebration) && match.LastScoreTeamid == match.UserTeamId, ScoreByEdited);
        evening.Keep("scorer");
        var banner = evening.Host.Widget("Win_MatchEvent").GetAll<Label>(inactive: false).ConvertAll(static label => label.text);
        Assert.Contains(PlayerName, banner);
        Assert.Contains(TeamName, banner);
    }

    private static void ScoreByEdited(Football.Match match)
    {
        var user = match.Sides[match.Setup.GameTeam];
        if (match.Live) match.Periods.Score(user, user.Men[Edited], assist: null, own: false);
    }

    private void Write(EditorField field, string text)
    {
        evening.Host.Click(field.btn_editor!.Owner);
        Input.State.Text(text);
        WithKeys(evening).Hand.Tap(Keys.Enter);
        evening.Wait(.5f);
    }
}
