namespace HV;

/// <summary>The head of a window about one competition.</summary>
public sealed class CompetitionBar : Component
{
    public ChangeUIColorByCompetition spine = null!;

    /// <summary>A window that has both looks takes that of the competition's career.</summary>
    public void Show(IMatchManager competition)
    {
        spine.ChangeColor(CompetitionLook.ColorOf(competition));
        Owner.GetInParents<MasterLeagueThemeHelper>()?.SetTheme(competition.RegionalLeague is { IsMasterLeague: true });
    }
}
