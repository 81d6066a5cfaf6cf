namespace HV;

/// <summary>A career knows no window, so its controller is found from this side.</summary>
public static class CareerControllers
{
    extension(RegionalLeague career)
    {
        public IRegionalLeagueController Controller => career.IsMasterLeague ? new MasterLeagueController(career) : new RegionalLeagueController(career);
    }
}
