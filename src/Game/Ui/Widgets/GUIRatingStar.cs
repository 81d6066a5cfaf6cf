namespace HV;

/// <summary>Five stars that show how strong a team is. Each child is a star and holds the part of it that is filled.</summary>
public sealed class GUIRatingStar : Component
{
    private const int Stars = 5;
    private const float Weakest = 40, PerStar = 10;

    public void Init(TeamsData teamsData) => Init(Player.GetUIAbilityValue(teamsData.Ability));

    /// <param name="parameter">An ability as it is shown to the user.</param>
    public void Init(float parameter)
    {
        var filled = (parameter - Weakest) / PerStar;
        for (var i = 0; i < Stars; i++)
        {
            var star = Owner.Children[i].Children[0];
            star.SetActive(filled > i);
            star.Get<Image>()!.fillAmount = Math.Clamp(filled - i, 0, 1);
        }
    }
}
