/*
 * Fills the panel from the rules of one cup and makes it visible, taking the number of teams from
 * FACupManager.
 */
namespace HV;

/// <summary>What a standalone cup is like.</summary>
public sealed class CupRulesPanel : Component
{
    public Label title = null!, numOfTeams = null!, awayGoals = null!, Groups_rules = null!;
    public Image logo = null!;
    public TrophySlot trophy = null!;

    public void Show(CupRules rules)
    {
        Owner.SetActive(true);
        title.text = rules.NameWithoutYear;
        CompetitionLook.ShowLogo(logo, rules.icon);
        trophy.Show(rules.cupTexture);
        // The first proto of this type gives the capacity; if there is none, the null leaves the
        // text empty.
        numOfTeams.text = $"{FACupManager.Instance.GetProtoByType(rules.type)?.FirstOrDefault()?.Capacity}";
        awayGoals.text = StringLoader.Instance.GetString(rules.checkAwayGoals ? "count" : "noCount");
        Groups_rules.text = StringLoader.Instance.GetString("include");
    }
}
