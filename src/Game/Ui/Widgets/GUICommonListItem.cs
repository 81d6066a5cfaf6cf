namespace HV;

/// <summary>A row of a list: every other one has another ground, and what is the user's own stands out.</summary>
public sealed class GUICommonListItem : Component
{
    private static readonly Dictionary<string, Sprite?> Cache = new(StringComparer.Ordinal);

    static GUICommonListItem() => Loop.OnReset(Cache.Clear);

    /// <summary>The ground of the first, third and every further odd row; empty for none.</summary>
    public string itemName = "";

    /// <summary>The ground of the rows between.</summary>
    public string itemName2 = "";

    public Color textNormalColor = Color.White;
    public Color textSelectedColor = new(.84313726f, .98039216f, .3019608f);

    public readonly UiEvent<bool> OnSelected = new();

    /// <summary>A sprite of the atlas that all windows share.</summary>
    public static Sprite? GetSpriteFromCache(string name)
    {
        if (!Cache.TryGetValue(name, out var sprite))
            Cache[name] = sprite = ResourcesManager.Instance.GetSpriteAtlas(Const.SpriteAtlas2DTextureNew)?.Get(name);
        return sprite;
    }

    public void Select(bool select)
    {
        foreach (var text in Owner.GetAll<Label>(inactive: false)) text.color = select ? textSelectedColor : textNormalColor;
        OnSelected.Invoke(select);
    }

    protected override void OnEnable()
    {
        if (Get<Image>() is not { } ground) return;
        var sprite = Owner.SiblingIndex % 2 == 0 ? itemName : itemName2;
        ground.Enabled = sprite.Length > 0;
        if (ground.Enabled) ground.sprite = GetSpriteFromCache(sprite);
    }
}
