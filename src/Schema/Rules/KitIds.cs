namespace Schema.Rules;

/// <summary>A team's first kit has the team's id, its second kit that id plus a thousand.</summary>
public static class KitIds
{
    public static int Home(int team) => team;
    public static int Away(int team) => team + 1000;
    public static bool IsHome(int kit) => kit / 1000 % 10 == 0;
    public static int Team(int kit) => IsHome(kit) ? kit : kit - 1000;
}
