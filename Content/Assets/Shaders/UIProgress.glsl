//! name UI/Progress queue 3000 blend alpha zwrite off ztest off cull off
// Shows the picture from its left end up to the progress.
uniform sampler2D _MainTex;
uniform float _Progress = 1;

#ifdef VERTEX
out vec2 uv;
out vec4 color;

void main() {
    uv = vertexUv;
    color = vertexColor;
    gl_Position = _ViewProjection * vec4(vertexPosition.xy, 0, 1);
}
#endif

#ifdef FRAGMENT
in vec2 uv;
in vec4 color;

void main() {
    result = texture(_MainTex, uv) * color;
    result.a *= clamp((_Progress - uv.x) / max(fwidth(uv.x), 1e-5) + 0.5, 0.0, 1.0);
}
#endif
