using Schema.Rules;

namespace HV;

/// <summary>The definition of a footballer.</summary>
public partial class Player
{
    private const int FirstFemale = 10_000, AfterLastFemale = 100_000;

    private PlayerAttributes attributes;

    public int id { get; set; }
    public EditableName name { get; set; } = null!;
    public virtual int age { get; set; }

    /// <summary>As 19981231.</summary>
    public int birthday { get; set; }

    /// <summary>Year of birth.</summary>
    public int YOB { get; set; }

    public int height { get; set; }
    public int weight { get; set; }
    public string nationality { get; set; } = "";

    /// <summary>One or two positions, the main one first.</summary>
    public UIPosition[] position { get; set; } = [];

    public int balance { get => attributes.Balance; set => attributes = attributes with { Balance = value }; }
    public int reaction { get => attributes.Reaction; set => attributes = attributes with { Reaction = value }; }
    public int acceleration { get => attributes.Acceleration; set => attributes = attributes with { Acceleration = value }; }
    public int velocity { get => attributes.Velocity; set => attributes = attributes with { Velocity = value }; }
    public int stamina { get => attributes.Stamina; set => attributes = attributes with { Stamina = value }; }
    public int agility { get => attributes.Agility; set => attributes = attributes with { Agility = value }; }
    public int shotpower { get => attributes.ShotPower; set => attributes = attributes with { ShotPower = value }; }
    public int standingtackle { get => attributes.StandingTackle; set => attributes = attributes with { StandingTackle = value }; }
    public int slidingtackle { get => attributes.SlidingTackle; set => attributes = attributes with { SlidingTackle = value }; }
    public int ballcontrol { get => attributes.BallControl; set => attributes = attributes with { BallControl = value }; }
    public int dribble { get => attributes.Dribble; set => attributes = attributes with { Dribble = value }; }
    public int shortpass { get => attributes.ShortPass; set => attributes = attributes with { ShortPass = value }; }
    public int highpass { get => attributes.HighPass; set => attributes = attributes with { HighPass = value }; }
    public int shot { get => attributes.Shot; set => attributes = attributes with { Shot = value }; }
    public int volley { get => attributes.Volley; set => attributes = attributes with { Volley = value }; }
    public int mental_defensivepositioning { get => attributes.DefensivePositioning; set => attributes = attributes with { DefensivePositioning = value }; }
    public int mental_vision { get => attributes.Vision; set => attributes = attributes with { Vision = value }; }

    /// <summary>All abilities at once.</summary>
    public PlayerAttributes Attributes { get => attributes; set => attributes = value; }

    public int preferredFoot { get; set; }
    public int weakfootability { get; set; }

    /// <summary>A second name, shown in place of the editable one when allowed.</summary>
    public string realName { get; set; } = "";

    public float influence { get; set; }

    /// <summary>The rating he is meant to have, -1 when there is none.</summary>
    public int targetRating { get; set; } = -1;

    public bool IsFemale => IsFemaleId(id);
    public int growthType => PlayerDevelopment.GetTempGrowthId(id);

    internal static bool IsFemaleId(int id) => id is >= FirstFemale and < AfterLastFemale;

    /// <summary>Null for a player without positions.</summary>
    private UIPosition? MainPosition => position.Length > 0 ? position[0] : null;
}
