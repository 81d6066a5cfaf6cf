using Srv;

namespace HV;

public sealed partial class RegionalLeague
{
    /// <summary>Builds the levels at the first use; they are too costly to build for every career at the start.</summary>
    public void CheckInitialize()
    {
        if (AllTeams.Count > 0) return;
        AllTeams.AddRange(LeagueProtos.SelectMany(static level => level.OptionalTeams).Distinct().Select(TeamManager.Team));
        LeagueProtos.ForEach(BuildLevel);
        if (LeagueProtos is [var top, var second, ..] && UserTeam is { } club && club.CheckLeagueQualification(top.name.OrgValue))
            club.AddLeagueQualification(second.name.OrgValue);
        // A scorer may play for a club of another country by now, or have retired, and is found only in a squad that is built.
        if (IsMasterLeague && UserTeamId >= 1) TeamManager.LoadAllArchives();
        Levels.ForEach(static level => level.Initialize());
        listener.ForEach(static l => l.OnInitialize());
        if (UserTeamId >= 1) FinishDayLeftOpen();
        financialManager?.PayMissedMatchBonus();

        // A club that was taken over from an older save has no place yet.
        if (UserTeamId >= 1 && LastLeague.Length == 0 && LeagueProtos is [var only]) ChooseTeam(UserTeamId, only.name.OrgValue, needRest: true, giveUp: true);
    }

    /// <summary>The clubs with which a career may begin in a level: the user's present one, those of his country, the others.</summary>
    public List<int> GetOptionalTeam(string leagueName)
    {
        var offered = AllTeams.FindAll(team => IsBottom(leagueName) || team.CheckLeagueQualification(leagueName));
        return offered
            .CutInLine(offered.Count, static team => team.Nation == PlayerSetting.Nationality)
            .CutInLine(offered.Count, team => team.id == UserTeamId)
            .ConvertAll(static team => team.id);
    }

    /// <summary>Begins the career with a club in a level.</summary>
    /// <param name="needRest">Draws all levels anew, which another club or level always does.</param>
    /// <param name="giveUp">The levels first get back the clubs that they had at the last season's end.</param>
    public void ChooseTeam(int teamId, string leagueName, bool needRest, bool giveUp)
    {
        OnChooseTeam(teamId, leagueName, needRest, giveUp);
        ForgetEnd();
        listener.ForEach(static l => l.OnChooseTeam());
    }

    /// <summary>Places the club like <see cref="ChooseTeam"/>, without telling the listeners.</summary>
    public void OnChooseTeam(int teamId, string leagueName, bool needRest, bool giveUp)
    {
        needRest |= teamId != UserTeamId || leagueName != LastLeague;
        UserTeamId = teamId;
        archive.LastLeague = leagueName;
        CheckInitSeasonYear();
        if (giveUp) Levels.ForEach(static level => level.league.RevertTeams());
        if (needRest) Levels.ForEach(static level => level.Reset());
        AllTeams.ForEach(static team => team.Reset(resetPlayers: false));
        Place(teamId, LevelOf(leagueName));
    }

    /// <summary>Ends the career of this save. Its year, its world and the levels that were reached stay for the next one.</summary>
    public void MarkDleteArchive()
    {
        CheckInitialize();
        GetCurrentFixtureList()?.GetCurrentDayMatch()?.Highlight.Delete();
        UserTeam?.Archives.CupQualification.Clear();
        UserTeamId = -1;
        archive.EndedCareers++;
        archive.SeasonCounter = 0;
        archive.RewardDays.Clear();
        MatchSnapshot.Delete();
        AllTeams.Clear();
        Levels.ForEach(static level => level.league.RevertTeams());
        Levels.ForEach(static level => level.Reset());
        listener.ForEach(static l => l.OnRest());
    }

    /// <summary>The club that makes room moves one level towards the place that the user's club has left, and so on.</summary>
    private void Place(int teamId, int target)
    {
        var levels = Levels;
        var home = levels.FindIndex(level => level.league.Teams.Contains(teamId));
        var comesDown = home < target && !IsSimple;
        // its last one, as whoever chooses a club is shown
        var replaced = levels[target].ChooseTeam(teamId, replaceFromhead: false);
        if (IsSimple || home < 0) return;
        for (var level = target; level != home && replaced >= 1;)
        {
            level += Math.Sign(home - target);
            replaced = levels[level].ExcludeUserTeam(teamId, replaced, replaceFromHead: comesDown);
        }
    }

    private void BuildLevel(LeagueProto level)
    {
        var name = level.name.OrgValue;
        if (!archive.Fixture.TryGetValue(name, out var stored)) stored = archive.Fixture[name] = new FixtureList();
        if (!archive.LeagueDatabases.ContainsKey(name) || storer.GetLeagueDataById(stored.LeagueArchiveId) == null)
        {
            var league = LeagueManager.Instance.CreateLeague(storer.GetLeagueDataByName(name), storer, name, PlayerManager, TeamManager, level.variantID);
            stored.LeagueArchiveId = league.Id;
        }
        CompleteCups(level, stored.CupArchiveIds);
        LeaguesFixture.TryAdd(name, new FixtureListData(name == LastLeague ? UserTeamId : -1, PlayerManager, TeamManager, stored, name, this, storer));
    }

    /// <summary>The plan names cups by their place, so one whose edition is gone gives its place to a new one, played from next season on.</summary>
    private void CompleteCups(LeagueProto level, IList<int> cups)
    {
        foreach (var (place, cup) in level.Cups.Index())
        {
            if (place == cups.Count) cups.Add(CreateCup(cup.key));
            if (storer.GetCupDataById(cups[place]) is { } stored && FACupManager.Instance.GetCupProto(stored.CupType, stored.CupId) != null) continue;
            Log.Warn($"{ID}: the stored edition of {cup.key} is unknown");
            cups[place] = CreateCup(cup.key);
        }

        int CreateCup(string type)
        {
            var record = new WorldCupData();
            FACupManager.Instance.CreateCup(record, type, PlayerManager, TeamManager, IsSimple ? ConfigVariantID.None : level.variantID, storer);
            storer.AddCupData(record.GlobalId, record);
            return record.GlobalId;
        }
    }
}
