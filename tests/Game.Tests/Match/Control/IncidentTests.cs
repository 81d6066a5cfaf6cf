namespace Game.Tests.Match.Control;

public sealed class IncidentTests
{
    [Theory]
    [InlineData("+-+", "++ / -")]
    [InlineData("++--++--++", "+-+-+ / +-+-+")]
    [InlineData("++--++--++-", "- / ")]
    [InlineData("++--++--++-+", "- / +")]
    public void The_rows_of_a_shoot_out_start_again_after_five_kicks_each(string kicks, string shown)
    {
        var rows = new ShootOutRows();
        foreach (var (i, kick) in kicks.Index()) rows.Record(i % 2, kick == '+');
        Assert.Equal(shown, Text(rows));
    }

    [Theory]
    [InlineData(0, 0, 0, 0, " / ")]
    [InlineData(3, 2, 2, 0, "++- / --")]
    [InlineData(5, 4, 5, 4, "++++- / ++++-")]
    [InlineData(6, 4, 5, 3, "+ / ")]
    [InlineData(7, 6, 7, 6, "+- / +-")]
    public void Rows_are_filled_from_the_counts_of_a_resumed_shoot_out(int homeKicks, int homeGoals, int awayKicks, int awayGoals, string shown)
    {
        var rows = new ShootOutRows();
        rows.Restore((homeKicks, homeGoals), (awayKicks, awayGoals), []);
        Assert.Equal(shown, Text(rows));
    }

    [Theory]
    [InlineData("-++-", 2, 1, 2, 1, "-+ / +-")]
    [InlineData("-++", 2, 1, 2, 0, "-+ / --")] // the counts are right
    [InlineData("-++", 2, 1, 2, 1, "-+ / +-")] // the last kick fell after the marks were stored
    [InlineData("++++++++--++", 6, 5, 6, 5, "+ / +")]
    [InlineData("++++++++--+++", 7, 6, 7, 5, "++ / +-")]
    [InlineData("++++++++--", 6, 5, 5, 4, "+ / ")] // and started the rows again
    public void A_resumed_shoot_out_keeps_the_order_of_its_kicks(string kicks, int homeKicks, int homeGoals, int awayKicks, int awayGoals, string shown)
    {
        var (before, rows) = (new ShootOutRows(), new ShootOutRows());
        foreach (var (i, kick) in kicks.Index()) before.Record(i % 2, kick == '+');
        rows.Restore((homeKicks, homeGoals), (awayKicks, awayGoals), [.. before.Marks]);
        Assert.Equal(shown, Text(rows));
    }

    [Fact]
    public void Tackles_raise_the_risk_the_stamina_is_restored_once_and_a_better_form_is_felt()
    {
        using var game = new PlayedMatch();
        var match = game.StartFriendly();
        game.Until(() => match.matchElapsedTime > 0);
        var player = match.inGamePlayers[0][5];
        var (risks, before) = (new InjuryRisks(matchDuration: 2.5f), player.Team.InjuryValue);
        for (var i = 0; i < 5; i++) risks.OnSliding(player);
        risks.OnSlided(player);
        Assert.Equal(before + 4 * 2.5f + 10, player.Team.InjuryValue);

        var (tactics, men) = (match.GetAIMatchListener<IngameTacticsMgr>()!, Football.Library.Match!.Men);
        foreach (var man in men) man.Fatigue = .7f;
        tactics.RestoreStamina();
        tactics.RestoreStamina();
        game.Until(() => tactics.messageBoard.Showing);
        Assert.False(tactics.CanRestoreStamina());
        Assert.All(men, man => Assert.Equal(man.Side.Index == match.UserTeamId ? .4f : .7f, man.Fatigue, tolerance: .05f));
        var model = player.playerBoneHolder!.Owner;
        var sparks = model.Get<PlayerRender>()!.energyEffect!;
        Assert.True(sparks.Active);
        // a scene hides him, and must not keep them alight for the rest of the match
        model.SetActive(false);
        model.SetActive(true);
        Assert.False(sparks.Active);

        var user = match.Fixture.UserTeam!;
        float[] Shots(int team) => [.. men.Where(man => man.Side.Index == team).Select(static man => man.Profile.Shot)];
        var (mine, theirs) = (Shots(match.UserTeamId), Shots(match.OpponentId));
        user.BoostPlayerState(maxLevel: true);
        game.Until(() => Shots(match.UserTeamId).Sum() > mine.Sum());
        Assert.All(Shots(match.UserTeamId).Zip(mine), static shot => Assert.True(shot.First >= shot.Second));
        Assert.Equal(theirs, Shots(match.OpponentId));
    }

    private static string Text(ShootOutRows rows) => $"{Text(rows.homePenaltyScore)} / {Text(rows.awayPenaltyScore)}";

    private static string Text(int[] row) => string.Concat(row.Where(static kick => kick != 0).Select(static kick => kick > 0 ? '+' : '-'));
}
