namespace HV;

/// <summary>A level of a career to choose, unless it is locked.</summary>
public sealed class LevelRow : Component
{
    public ChoiceToggle toggle = null!;
    public SceneObject locked = null!, promotion = null!, Relegation = null!;

    /// <param name="choose">Runs whenever the row becomes the chosen one.</param>
    public void Show(FixtureListData level, bool isOpen, Action choose)
    {
        Get<LevelFacts>()!.Show(level, isOpen);
        locked.SetActive(!isOpen);
        ShowPlaces(promotion, "promotion_rank", level.league.leagueProto.qualifiedSlots);
        ShowPlaces(Relegation, "relegation_rank", level.league.leagueProto.relegationSlots);
        toggle.interactable = isOpen;
        toggle.onChange.Clear();
        toggle.SetQuiet(false);
        toggle.onChange.Add(on =>
        {
            if (on) choose();
        });
    }

    private static void ShowPlaces(SceneObject chip, string text, int places)
    {
        chip.SetActive(places > 0);
        chip.GetAll<Label>()[0].text = StringLoader.Instance.GetString(text, places);
    }
}
