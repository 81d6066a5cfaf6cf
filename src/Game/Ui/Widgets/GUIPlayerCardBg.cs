namespace HV;

/// <summary>The ground of a player's card, by how good he is.</summary>
public sealed class GUIPlayerCardBg : Component
{
    private readonly Dictionary<int, Sprite?> Cache = [];

    public Image bg = null!;

    /// <summary>The sprites' name up to the number of the band.</summary>
    public string prefixed = "";

    /// <param name="isUIRating">The rating is one that the user sees, not a stored one.</param>
    public void Fill(int rating, bool isUIRating)
    {
        var band = Band(isUIRating ? rating : Player.GetUIAbilityValue(rating));
        if (!Cache.TryGetValue(band, out var sprite))
            Cache[band] = sprite = ResourcesManager.Instance.GetSprite(Const.SpriteAtlas2DTextureNew, $"{prefixed}_{band}");
        bg.sprite = sprite;
    }

    internal static int Band(int shown) => shown switch
    {
        > 89 => 99,
        >= 80 => 89,
        >= 70 => 79,
        _ => 69,
    };
}
