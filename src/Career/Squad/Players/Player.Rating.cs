using Schema.Rules;

namespace HV;

public partial class Player
{
    private const int ShownAbove = 5, HighestShown = 100;

    /// <summary>The number that windows show for a stored ability or rating.</summary>
    public static int GetUIAbilityValue(int value) => Math.Min(value + ShownAbove, HighestShown);

    public bool IsSkilledRole(UIPosition uiPosition) => position.Contains(uiPosition);

    public int Rating(UIPosition uiPosition) => PlayerRating.At(uiPosition, attributes, MainPosition);

    /// <summary>A substitute is rated at his main position.</summary>
    public int Rating(UIRole role) => role == UIRole.SUB ? MainRating : Rating(RolePosition.Of(role));

    /// <summary>Compares players for a role. Goalkeepers pass well, but in the field they come last, like the others in goal.</summary>
    public (bool Suits, int Rating) Aptitude(UIRole role) => (Suits(role), Rating(role));

    internal bool Suits(UIRole role) => (role == UIRole.GK) == (MainPosition == UIPosition.GK);

    /// <summary>How good he is where he is best.</summary>
    public int MainRating => Rating(MainPosition ?? UIPosition.SUB);
}
