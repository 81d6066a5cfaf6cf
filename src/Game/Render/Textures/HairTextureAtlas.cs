namespace HV;

/// <summary>The dyed hair of everybody on the pitch in the cells of one texture.</summary>
public sealed partial class HairTextureAtlas : Singleton<HairTextureAtlas>
{
    private const int Size = 1024, _cellSize = 128, Columns = Size / _cellSize, _maxSize = Columns * Columns;

    private readonly RenderTexture _hairAtlas = new(Size, Size, Format.Rgba8, 0) { Mips = true };
    private readonly Material mApplyHairColor = new("Assets/Models/player/Shader/hair_generate.shader");
    private int _allocCount, finishedFrame = -1;

    public HairTextureAtlas()
    {
        HairMaterial = ResourcesManager.Instance.Load<Material>("Assets/Models/player/Materials/hair_render.mat") ?? new Material("Hv/Hair");
        HairMaterial.Set("_MainTex", _hairAtlas);
    }

    /// <summary>Shared by all hair in the atlas.</summary>
    public Material HairMaterial { get; set; }

    /// <summary>Dyes a texture into the next free cell. A colour that isn't given stays as it was.</summary>
    public HairAtlas AllocTexture(Color? color, Color? color2, Color? colorSpec, float cutoff, Texture texture)
    {
        if (_allocCount >= _maxSize)
        {
            Log.Error("hair size out of usage, forget to clear cache?");
            return new HairAtlas(_hairAtlas, Vector2.One, Vector2.Zero);
        }
        Dye(color, color2, colorSpec, cutoff);
        int column = _allocCount % Columns, row = _allocCount / Columns;
        _allocCount++;
        Draw.Begin(_hairAtlas);
        Draw.Texture(texture, new(column * _cellSize, row * _cellSize, _cellSize, _cellSize), new(0, 0, 1, 1), mApplyHairColor, Blend.Replace);
        Draw.End(mips: false);
        FinishOnce();
        return new HairAtlas(_hairAtlas, new Vector2(1f / Columns), new Vector2(column, Columns - 1 - row) / Columns);
    }

    /// <summary>The next hair takes the first cell again.</summary>
    public void ClearCache() => _allocCount = 0;

    /// <summary>The smaller copies take longer than a cell, so all cells of a frame share them.</summary>
    private void FinishOnce()
    {
        if (finishedFrame == Clock.Frame) return;
        finishedFrame = Clock.Frame;
        Loop.Post(() => Loop.Gpu.Mips(_hairAtlas));
    }

    private void Dye(Color? color, Color? color2, Color? colorSpec, float cutoff)
    {
        if (color is { } main) mApplyHairColor.Set("_Color", main);
        if (color2 is { } dark) mApplyHairColor.Set("_DarkColor", dark);
        if (colorSpec is { } shine) mApplyHairColor.Set("_SpecColor", shine);
        mApplyHairColor.Set("_AlphaCutoff", cutoff);
    }
}
