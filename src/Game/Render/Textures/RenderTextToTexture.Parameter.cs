/*
 * Carries the settings of one text picture: GetATexture copies them onto the label, its outline
 * and the background, and widens the picture by the outline's distance.
 */
namespace HV;

public partial class RenderTextToTexture
{
    public sealed class Parameter
    {
        public bool sloganFont;
        public Color BgColor = new(1, 1, 1, 0);
        public Color TextColor = Color.White;
        public FontStyle FontStyle = FontStyle.Normal;
        public int fontSize = 25;
        public bool EnableOutLine;
        public Color OutlineColor = Color.Black;
        public Vector2 OutlineDistance = Vector2.One;

        public static Parameter Default { get; } = new();
    }
}
