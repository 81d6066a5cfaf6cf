using static HV.PlayerTextureAtlasData;

namespace HV;

/// <summary>A small shirt in a window. Its cloth is read on other threads; until then nothing is seen, or the shirt before.</summary>
public sealed class PaintedShirt : Component
{
    public MeshRenderer shirt = null!;

    private ActionPlayerTextureSupplier? supplier;
    private AsyncOp[] files = [];

    public void Wear(PlayerKitPathInfo kit)
    {
        supplier = new ActionPlayerTextureSupplier(kit, new PlayerAppearancePathInfo(), false);
        files = [.. new[] { supplier.SupplyBaseTexture(PartType.CLOTH), kit.Coat.ClothPath }.OfType<string>().Select(Assets.Prepare)];
        Paint();
    }

    protected override void Update() => Paint();

    private void Paint()
    {
        if (supplier == null || !Array.TrueForAll(files, static file => file.Done)) return;
        shirt.Own[0].Set("_MainTex", PlayerAppearanceTool2021.CombinePlayerTexture(TeamAvatarHelper.UI_PlayerTextureAltasData, supplier));
        shirt.Enabled = true;
        supplier = null;
    }
}
