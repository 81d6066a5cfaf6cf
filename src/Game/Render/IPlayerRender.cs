namespace HV;

/// <summary>What dressing does to a model.</summary>
public interface IPlayerRender
{
    /// <summary>The one texture of the figure seen from afar.</summary>
    void ApplyMainTexture(Texture? texture);

    /// <param name="height">In centimetres; 0 keeps the model's own size.</param>
    void SetHeight(int height);

    /// <param name="hairAtlas">Shares one texture with the hair of all others.</param>
    void ChangeHair(string name, Color? color, Color? color2, Color? colorSpec, bool hairAtlas);

    /// <summary>The textures of the figure seen from near: skin, coat, shorts, boots, and those of the head.</summary>
    void ApplyHDTexture(IReadOnlyList<Texture?> lod, IReadOnlyList<Texture?> head);

    /// <summary>Eye and face.</summary>
    void ApplyHead(IReadOnlyList<Texture?> head);

    void SetClothColor(Color color);

    /// <param name="datas">The weights of the sixteen head shapes, from 0 to 100.</param>
    void SetBlendShapeWeight(float[]? datas);

    void MarkFemale();
    void ResetFemaleFlag();
}
