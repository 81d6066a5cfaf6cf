using HV;

namespace ContentBuilder.World.Squads;

/// <summary>The formations in which teams start. The goalkeeper comes first.</summary>
internal static class LineUps
{
    private static readonly UIRole[][] All =
    [
        Read("GK LB LCB RCB RB LM LCM RCM RM LS RS"),
        Read("GK LB LCB RCB RB LCM CM RCM LW ST RW"),
        Read("GK LB LCB RCB RB LDM RDM LM CAM RM ST"),
        Read("GK LB LCB RCB RB CDM LM LCM RCM RM ST"),
        Read("GK LB LCB RCB RB CDM LCM RCM CAM LS RS"),
        Read("GK LB LCB RCB RB LDM RDM LAM CAM RAM ST"),
        Read("GK LCB CB RCB LWB LCM CM RCM RWB LS RS"),
        Read("GK LB LCB CB RCB RB LCM CM RCM LS RS"),
    ];

    private static readonly int[] Popularity = [24, 24, 18, 10, 7, 5, 8, 4];

    public static UIRole[] For(int team) => All[Dice.For(team, Topic.LineUp).Weighted(Popularity)];

    private static UIRole[] Read(string roles) => [.. roles.Split(' ').Select(Enum.Parse<UIRole>)];
}
