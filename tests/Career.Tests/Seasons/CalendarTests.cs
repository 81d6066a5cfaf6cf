/*
 * Checks how a season's rounds become dated days, and how those days drive the calendar pages,
 * weather, recovery and injuries. Plan feeds short texts through the same parsing and arranging
 * steps as a fixture table. One SavedGame is shared by the tests of the class, so a test that
 * changes something global, such as the clock, has to put it back.
 */
using System.Globalization;

namespace Career.Tests.Seasons;

public sealed class CalendarTests(SavedGame game) : IClassFixture<SavedGame>
{
    private const string World = "ClubWorldCup";

    /// <summary>Rounds are dates in 2022 with a kick-off at 15:30; a W marks those of the club world cup.</summary>
    private static List<Srv.FixtureData> Plan(string rounds, bool qualified, int year)
    {
        var start = FixtureConfig.ParseStart(["2022/6/5", "0"]);
        var rows = rounds.Split(' ').Select(round => FixtureConfig.Parse([round.Trim('W'), round[0] == 'W' ? World : "league", "15:30"], start, [World]));
        // The fixed seed makes the plan repeatable, and a single prototype of the world cup is
        // enough.
        return SeasonPlan.Arrange([.. rows], FACupManager.Instance.GetProtoByType(World)![..1], qualified, year, new Rng(1));
    }

    [Theory]
    [InlineData("8/6 8/13", false, 2030, "8/10 8/17")]
    [InlineData("8/1 8/2 8/3 8/20", false, 2022, "8/1 8/9 8/17 9/3")]
    [InlineData("12/31 13/1", false, 2022, "12/31 1/8")]
    [InlineData("2/30 3/4", false, 2022, "3/2 3/4")]
    [InlineData("8/1 W8/5 8/10", false, 2022, "8/1 8/10")]
    [InlineData("8/1 W8/5 8/10", true, 2022, "8/1 W8/5 8/17")]
    [InlineData("8/1 8/4 W8/5 8/10", true, 2022, "8/1 W8/5 8/18 8/24")]
    [InlineData("8/6 8/13", false, 2100, "8/7 8/14")]
    public void Rounds_keep_their_weekday_and_stay_apart(string rounds, bool qualified, int year, string planned)
    {
        // Rounds move by whole weeks, and later ones move along: 8/3 goes to 8/17 because 8/10 is
        // too close to 8/9, so 8/20 becomes 9/3. Month 13 is January of the next year, and 2/30
        // runs on to 3/2.
        var days = SeasonPlan.Days(Plan(rounds, qualified, year)).FindAll(static day => day.scheduleType == ScheduleType.Match);
        Assert.Equal(planned, string.Join(' ', days.Select(static day => (day.MatchType == 1 ? "W" : "") + $"{day.Date.Month}/{day.Date.Day}")));
        // The kick-off was given as 15:30, but the plan keeps the full hour.
        Assert.Equal((year, 15, 0), (days[0].Date.Year, days[0].Date.Hour, days[0].Date.Minute));
    }

    [Theory]
    [InlineData("8/6 11/27", "2022-12-02", "2022-12-09")]
    [InlineData("8/6 12/3", "2022-12-08", "2023-01-10")]
    public void The_days_run_past_the_pay_day(string rounds, string payDay, string end)
    {
        var days = SeasonPlan.Days(Plan(rounds, qualified: false, 2022));
        var pay = days.Single(static day => day.scheduleType == ScheduleType.Pay);
        // Pay day is five days after the last round. The season ends a week later when pay day is
        // 12/2, but runs on to 1/10 when it is 12/8.
        Assert.Equal(["2022-08-01", payDay, end], [Text(days[0]), Text(pay), Text(days[^1])]);

        // The invariant culture keeps the text the same on machines with another calendar.
        static string Text(Schedule day) => day.Date.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
    }

    [Fact]
    public void Pages_count_from_the_first_match_and_end_with_the_season()
    {
        var level = Careers.Master().Calendar();
        var days = level.Schedules;
        var first = days.IndexOf(level.GetFirstMatchRound()!);
        // With pages of five counted from the first match, the eighth day from there lies on the
        // second page, which covers offsets 5 to 9.
        Assert.Equal(days[(first + 5)..(first + 10)], level.GetCalendarPreview(days[first + 7], 5));
        Assert.Equal(days[^1], level.GetCalendarPreview(days[^1], 1000)![^1]);
        // in some years the season opens with a match
        Assert.Null(level.GetCalendarPreview(first > 0 ? days[0] : null, 5));
        // GetRange includes both ends, so days 3 to 5 equal the slice 3..6. Reversed ends give an
        // empty list.
        Assert.Equal(days[3..6], level.GetRange(days[3], days[5]));
        Assert.Empty(level.GetRange(days[5], days[3]));
    }

    /// <summary>Its battery is empty.</summary>
    [Fact]
    public void A_computer_whose_clock_is_decades_behind_gives_a_season_all_its_days_and_the_players_their_ages()
    {
        var (right, youngest) = (Clock.Local, Player.LoadFromFile().Min(static player => player.age));
        Clock.Local = static () => new DateTime(2000, 1, 1);
        RegionalLeagueManager.Instance.SimpleLeagueLoader.All[1].archive.CurrentYear = 0;
        var (career, ages) = (Careers.Club(1), Player.LoadFromFile().ConvertAll(static player => player.age));
        // Restored before the assertions, so a failing one cannot leave the other tests with a
        // clock set to 2000.
        Clock.Local = right;
        Assert.Equal(career.Calendar().league.MaxRound, career.Calendar().Schedules.Count(static day => day.MatchType == Schedule.LeagueMatch));
        Assert.Equal(youngest, ages.Min());
    }

    [Fact]
    public void Snow_falls_in_winter_only()
    {
        // Select is lazy, so careers are started one after another just until the German one is
        // found.
        var germany = Enumerable.Range(0, RegionalLeagueManager.Instance.SimpleLeagueLoader.All.Count).Select(static index => Careers.Club(index))
            .First(static career => career.Nation == "Germany");
        var snowy = germany.Calendar().league.Matchs.FindAll(static match => match.scheduleInfo.Weather == WeatherConfigs.Weather.snow);
        // Without this the winter check would also pass if no snow fell at all.
        Assert.NotEmpty(snowy);
        Assert.All(snowy, static match => Assert.True(match.scheduleInfo.Date.Month is >= 11 or <= 3));
    }

    [Fact]
    public void Players_recover_with_every_day_between_two_matches()
    {
        var career = Careers.Club();
        var (player, played) = (career.UserTeam!.Players[3], career.CurrentDate);
        career.PlayToday();
        // Set after the match, so that its own effort does not count. Each day then takes off 5: a
        // week would leave 50 - 35 = 15.
        player.staminaConsumption = 50;
        career.NextDay();
        Assert.Equal(50 - 5 * (career.CurrentDate - played).Days, player.staminaConsumption);
    }

    [Fact]
    public void An_injured_player_is_fit_again_on_the_day_that_he_was_told()
    {
        var career = Careers.Club();
        var (player, league) = (career.UserTeam!.Players[3], career.Calendar().league);
        player.OnInjury(ClubPlayer.InjuryType.Slight, league);
        player.SaveInjury();
        var days = player.TimeToRecover(league);
        Assert.InRange(days, 10, 14);
        // Moves to the eve of recovery and then one day further. The check at the top of the loop
        // finds him injured on both earlier days, and the last step must make him fit.
        foreach (var passed in new[] { days - 1, 1 })
        {
            Assert.True(player.IsInjury);
            career.Calendar().seasonInfo.ResetCurrentDate(career.CurrentDate.AddDays(passed));
            career.UserTeam.CheckPlayerInjury(league);
        }
        Assert.False(player.IsInjury);
    }

    [Fact]
    public void An_injury_after_2090_lasts_its_days()
    {
        RegionalLeagueManager.Instance.SimpleLeagueLoader.All[1].archive.CurrentYear = 2095;
        var career = Careers.Club(1);
        // The id is kept because the restart replaces the player objects.
        var id = career.UserTeam!.Players[3].id;
        career.UserTeam.Players[3].OnInjury(ClubPlayer.InjuryType.Injury, career.Calendar().league);
        career.UserTeam.Players[3].SaveInjury();
        var hurt = career.CurrentDate;
        // Marks the career to be picked up again after the restart.
        RegionalLeagueManager.Instance.LastPlayed = career;
        game.Restart();
        career = RegionalLeagueManager.Instance.LastPlayed!;
        while (career.UserTeam!.GetPlayerById(id)!.IsInjury && career.PlayToday() is { IsLastDay: false }) career.NextDay();
        Assert.Equal(2095, career.CurrentDate.Year);
        // The date jumps from one day of the schedule to the next, so recovery is noticed somewhat
        // late and the range is wide.
        Assert.InRange((career.CurrentDate - hurt).Days, 20, 45);
    }
}
