//! name Hv/Player queue 1980 blend material cull off keywords PLAYER_AMBIENT_COLOR PLAYER_FIELD_LIGHTMAP
// Skin, cloth, boots and eyes; drawn before the stadium, which then costs nothing behind them.
// Vertex colour: red = light that reaches the place, green = shine.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform float _Gloss = 0.08;   // cloth 0.06, skin 0.15, boots 0.8, eyes 1
uniform float _Rim = 0.16;
uniform float _Skin = 0;       // 1 lets red light creep round the form
uniform float _Cutoff = 0.3;

// from 1, whole, to -1, gone: on the way he shrinks to dots round the vertices that have an alpha
uniform float _VertexAlphaOffset = 1;
uniform float _BlendSrcMode = 1;
uniform float _BlendDstMode = 0;

#include "Parts/FigureLight.glsl"
#include "Parts/Figure.glsl"

#ifdef FRAGMENT
in vec3 normal;
in vec3 position;
in vec2 uv;
in vec4 color;

void main() {
    vec4 t = texture(_MainTex, uv, -0.5);
    if (t.a < _Cutoff) discard;
    float alpha = _Color.a;
    if (_VertexAlphaOffset < 1.0) {
        alpha *= clamp((color.a + _VertexAlphaOffset * 0.625 - 0.375) * 4.0, 0.0, 1.0);
        if (alpha <= 0.0) discard;
    }
    float open = color.r, shine = color.g;

    vec3 n = normalize(normal), eye = normalize(_Eye.xyz - position);
    if (!gl_FrontFacing) n = -n;
    vec3 wrap = mix(vec3(0.08), vec3(0.42, 0.33, 0.29), _Skin);
    vec3 direct = vec3(0), sparkle = vec3(0);
    for (int i = 0; i < 4; i++) {
        vec3 l = _LightDirs[i].xyz;
        float facing = dot(n, l), mirrored = (facing + dot(n, eye)) * inversesqrt(2.001 + 2.0 * dot(l, eye));
        direct += _LightColors[i].rgb * max(facing + wrap, 0.0);
        sparkle += _LightColors[i].rgb * Peak(mirrored, mix(12.0, 60.0, _Gloss));
    }
    vec3 light = FigureAmbient(n, position) * open + direct / (1.0 + wrap) * mix(0.45, 1.0, open);
    vec3 surface = ToLight(t.rgb * _Color.rgb) * (1.2 - 0.3 * _Skin);
    float slant = 1.0 - max(dot(n, eye), 0.0), edge = slant * slant * slant * (0.5 + 0.5 * slant) * _Rim * clamp(n.y + 0.45, 0.0, 1.0);
    // far figures are a few pixels wide and lit from the camera's side: bright fronts and dark flanks keep them round and part them from the grass
    // (a picture without perspective has its eye beyond all stadiums, and shows them from near)
    float away = distance(_Eye.xyz, position), far = away > 1e4 ? 0.0 : clamp(away * 0.05 - 0.5, 0.0, 1.0);
    surface *= 1.0 + far * (0.25 - 0.9 * slant * (1.0 - max(n.y, 0.0)));
    // from near, white is held back so that its folds aren't burnt out
    surface /= 1.0 + (1.0 - far) * (0.3 - 0.15 * _Skin) * min(surface.r, min(surface.g, surface.b));
    vec3 sum = surface * light + (sparkle * _Gloss * 0.45 + edge * vec3(0.8, 0.88, 1.0)) * open * shine;
    result = vec4(Fogged(ToPicture(sum), position), alpha);
}
#endif
