namespace HV;

public partial class Player
{
    /// <summary>What a player looks like, by the names of textures and hair models.</summary>
    public sealed class PlayerApperance
    {
        /// <summary>The styles that bald men don't share stand twice, so they are drawn more often.</summary>
        public static readonly string[] DefaultHairs =
        [
            "hair_long_dread_01", "hair_long_wavy_01", "hair_short_wavy_01", "hair_bald",
            "hair_long_dread_01", "hair_long_wavy_01", "hair_short_wavy_01",
        ];

        public string skin { get; set; } = "";
        public string face { get; set; } = "";
        public string hair { get; set; } = "";

        /// <summary>-1 while there is none.</summary>
        public int hairColor { get; set; } = -1;

        public string eye { get; set; } = "";
        public string eyebrow { get; set; } = "";

        /// <summary>The weights of the sixteen head shapes.</summary>
        public float[]? headData { get; set; }

        public string Beard { get; set; } = "";
    }
}
