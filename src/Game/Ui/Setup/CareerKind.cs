namespace HV;

/// <summary>A kind of career, as the windows that list and begin careers tell them apart.</summary>
/// <param name="Title">The id of its name.</param>
/// <param name="Slots">So many saved careers are offered.</param>
internal sealed record CareerKind(string Title, int Slots, Func<RegionalLeagueManager, RegionalLeagueLoader> LoaderOf)
{
    public static readonly CareerKind General = new("League", 4, static all => all.GeneralLeagueLoader);
    public static readonly CareerKind Simple = new("League", 4, static all => all.SimpleLeagueLoader);
    public static readonly CareerKind Master = new("master_league", 3, static all => all.MasterLeagueLoader);

    public RegionalLeagueLoader Loader => LoaderOf(RegionalLeagueManager.Instance);

    public void OpenSaved() => ViewManager.Instance.OpenWindow<Win_Archives>(WindowID.Win_Archives)?.FillLeague(this);

    public void OpenSetup() => ViewManager.Instance.OpenWindow<Win_ChooseLeague>(WindowID.Win_Choose_League)?.Fill(this);
}
