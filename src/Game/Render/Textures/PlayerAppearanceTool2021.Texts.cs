using LRUCache;
using static HV.PlayerTextureAtlasData;

namespace HV;

public static partial class PlayerAppearanceTool2021
{
    private static readonly LRUCache<string, RenderTexture> NameTexCache = new(60, Halvorine.MarkNeedUnLoadUnusedAssets);

    private static RenderTextToTexture? renderTextToTexture;

    /// <summary>Prepares the printing of texts, unless that is done.</summary>
    [MemberNotNull(nameof(renderTextToTexture))]
    public static void Init()
    {
        if (renderTextToTexture.Alive()) return;
        var printer = ResourcesManager.Instance.LoadPrefab("Assets/GameData/GameItem/GenerateTextTexture.prefab")!.Clone();
        printer.Persist();
        renderTextToTexture = printer.Get<RenderTextToTexture>()!;
    }

    /// <summary>Always with an outline.</summary>
    public static RenderTexture RenderTextToTexture(string s, RenderTextToTexture.Parameter p)
    {
        Init();
        p.EnableOutLine = true;
        return renderTextToTexture.GetATexture(s, p);
    }

    private static bool IsText(PartType part) => part is >= PartType.NAME_BACK and <= PartType.NEED_PRINTING;

    /// <summary>Light letters get a black edge, dark ones a white one; without a colour nothing is printed.</summary>
    private static RenderTexture? Printed(PartType part, IPlayerTextureSupplier supplier)
    {
        if (supplier.GetColorConfig(part) is not { } ink) return null;
        var words = supplier.SupplyBaseTexture(part);
        // the other team may have the same name or number in another colour
        var key = $"{ink} {words}";
        var outline = (ink.R + ink.G + ink.B) / 3 > .5f ? Color.Black : Color.White;
        return NameTexCache[key] ??= RenderTextToTexture(words, new() { TextColor = ink, OutlineColor = outline });
    }
}
