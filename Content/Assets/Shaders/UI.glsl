//! name UI/Default queue 3000 blend alpha zwrite off ztest off cull off keywords PLAIN
uniform sampler2D _MainTex;

#ifdef VERTEX
out vec2 uv;
out vec4 color;
out float glyph;

void main() {
    uv = vertexUv;
    color = vertexColor;
    glyph = vertexGlyph;
    gl_Position = _ViewProjection * vec4(vertexPosition.xy, 0, 1);
}
#endif

#ifdef FRAGMENT
in vec2 uv;
in vec4 color;
in float glyph;

void main() {
#ifdef PLAIN
    result = color;
#else
    vec4 t = texture(_MainTex, uv);
    // glyph cells hold distances for 48 pixels of size, 12 pixels wide
    if (glyph > 0.0) t = vec4(1, 1, 1, clamp((t.a - 0.5) * glyph / 48.0 * 12.0 + 0.5, 0.0, 1.0));
    result = t * color;
#endif
}
#endif
