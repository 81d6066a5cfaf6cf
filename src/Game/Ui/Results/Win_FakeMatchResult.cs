namespace HV;

/// <summary>The result of a match that the user did not play out. Opened with the fixture.</summary>
public sealed class Win_FakeMatchResult : WindowBase
{
    /// <summary>Shown for the user's win, a draw and his defeat.</summary>
    public List<SceneObject> winGO = [], drawGO = [], loseGO = [];

    public ResultSide home = null!, away = null!;
    public Label score = null!;
    public ShootOutLine shootOut = null!;
    public Button btnNext = null!;

    public override void OnOpen(object? parameter)
    {
        btnNext.onClick.Add(Close);
        if (parameter is not CupMatchBase match) return;
        var draw = match.IsDraw();
        var won = match.GetWinner() == match.UserTeam;
        Show(winGO, !draw && won);
        Show(drawGO, draw);
        Show(loseGO, !draw && !won);
        score.text = ShootOutLine.ScoreBefore(match, "  -  ");
        shootOut.Show(match);
        home.Fill(match, isHome: true);
        away.Fill(match, isHome: false);
    }

    private static void Show(List<SceneObject> decorations, bool show)
    {
        foreach (var decoration in decorations) decoration.SetActive(show);
    }
}
