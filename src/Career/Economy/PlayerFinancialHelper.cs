using static HV.FormationTool;

namespace HV;

/// <summary>What a player earns and costs. The formulas turn negative for the very weakest; whoever pays or shows money takes the amounts below.</summary>
public static class PlayerFinancialHelper
{
    private const float SellShare = .6f;

    /// <summary>A season's wage as it is shown.</summary>
    public static int Wage(Player player) => Math.Max((int)CalculatePlayerSalary(player, 0), 0);

    /// <summary>What the user gets for him.</summary>
    public static int Value(Player player) => Math.Max(CalculatePlayerSellPrice(player, 0), 0);

    /// <summary>What a club with this much money and this wage bill is asked for him.</summary>
    public static int Fee(Player player, int coins, int wages) => Math.Max(CalculatePlayerSigningFee(player, 0, coins, wages), 0);

    /// <summary>His six groups in three pairs, weighed by what his line needs.</summary>
    public static float CalculatePlayerBaseSalary(Player player)
    {
        var groups = player.GetHexagram(player.position[0] == UIPosition.GK);
        var speed = Player.GetUIAbilityValue(groups.Speed);
        var shot = Player.GetUIAbilityValue(groups.ShootOrDefensivesPositioning);
        var pass = Player.GetUIAbilityValue(groups.PassingOrBallControl);
        var dribble = Player.GetUIAbilityValue(groups.dribblingOrReaction);
        var defence = Player.GetUIAbilityValue(groups.defanceOrKickOff);
        var body = Player.GetUIAbilityValue(groups.physicalOrVision);
        var (first, second, third) = Line(player) switch
        {
            PositionWithLine.GK => (pass + dribble, defence + body, shot + speed),
            PositionWithLine.SB => (defence + speed, pass + dribble, shot + body),
            PositionWithLine.CB => (defence + body, pass + dribble, shot + speed),
            PositionWithLine.DM => (pass + defence, dribble + shot, defence + speed),
            PositionWithLine.CM_AM => (pass + dribble, shot + body, defence + speed),
            PositionWithLine.WF => (pass + speed, dribble + shot, defence + body),
            _ => (shot + speed, dribble + body, defence + pass),
        };
        return second * .4f + first * .6f + third * .1f;
    }

    public static float CapacityCoef(int rating) => rating * .0771f - 3.2024f;

    public static float OtherCoef(Player player, int honours)
    {
        var forAbility = Ability(player) switch { < 70 => 0, < 80 => .1f, < 90 => .2f, _ => .3f };
        var forLine = Line(player) switch
        {
            PositionWithLine.GK or PositionWithLine.DM => .3f,
            PositionWithLine.SB or PositionWithLine.CM_AM => .4f,
            _ => .5f,
        };
        var forAge = player.age switch { <= 20 => 0, <= 24 => .3f, <= 28 => .6f, <= 32 => .4f, <= 36 => .2f, _ => 0 };
        var forHonours = honours switch { >= 3 => .4f, >= 1 => .2f, _ => 0 };
        return forAbility + forLine + forAge + forHonours;
    }

    public static float CalculatePlayerSalary(Player player, int honours) =>
        OtherCoef(player, honours) * (CalculatePlayerBaseSalary(player) * CapacityCoef(Ability(player)));

    /// <summary>A club that holds two wage bills or more pays extra, one that holds less than one pays less.</summary>
    public static int CalculatePlayerSigningFee(Player player, int honours, int currentCoin, int totalExpenses)
    {
        var forAbility = Ability(player) * .058f - .2333f;
        var forAge = player.age switch { < 20 => 1.35f, 20 => 1, <= 24 => 1.25f, <= 28 => 1.1f, <= 32 => 1.05f, <= 36 => .95f, _ => .85f };
        var forWealth = totalExpenses < 1 ? 1 : (currentCoin / totalExpenses) switch { < 1 => .85f, 1 => 1, _ => 1.25f };
        return (int)(forAbility * CalculatePlayerSalary(player, honours) * forAge * forWealth);
    }

    public static int CalculatePlayerSellPrice(Player player, int honours) => (int)(CalculatePlayerSigningFee(player, honours, 0, 0) * SellShare);

    private static int Ability(Player player) => Player.GetUIAbilityValue(player.MainRating);
    private static PositionWithLine Line(Player player) => Convert2LinePos(player.position[0]);
}
