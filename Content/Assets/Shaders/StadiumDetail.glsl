//! name Halvorine/Stadium~Diffuse~Detail queue 2000 cull off
// Stands, roof and other fixed things. Vertex colour: baked light.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform float _Lit = 0;   // 1 adds the scene's lamps to the baked light
uniform vec4 _Roof;       // see Opening
uniform vec4 _StandLight = vec4(1);
uniform sampler2D _DetailTex;   // grey, repeated: the fine structure of concrete and steel
uniform float _DetailScale = 8;

#include "Parts/Stand.glsl"

#ifdef FRAGMENT
in vec2 uv;
in vec3 color;
in vec3 position;

void main() {
    vec4 t = texture(_MainTex, uv);
    if (t.a < 0.45) discard;
    t.rgb *= texture(_DetailTex, uv * _DetailScale).rgb * 2.0;
#ifdef CHEAP
    // nearly the same colours without squares and roots
    vec3 plain = t.rgb * color * _Color.rgb;
    result = vec4(plain * (1.27 - 0.25 * plain), _Color.a);
#else
    result = vec4(Fogged(ToPicture(ToLight(t.rgb * color * _Color.rgb) * (1.55 * Lens())), position), _Color.a);
#endif
}
#endif
