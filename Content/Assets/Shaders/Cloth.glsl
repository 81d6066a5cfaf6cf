//! name Hv/Cloth queue 2000 cull off
// Flags in the wind: the picture's left edge hangs on the pole, the right one flies.
#include "Parts/Stand.glsl"
uniform float _Wind = 0.35;   // metres by which the free end swings

#ifdef VERTEX
void main() {
    vec4 p = _World * vec4(vertexPosition, 1);
    float wave = vertexUv.x * 5.0 - _Time.x * 6.0 + p.x * 0.7 + p.z * 1.3;
    vec3 n = normalize(mat3(_World) * vertexNormal);
    p.xyz += (n * sin(wave) + vec3(0, 0.5, 0) * cos(wave * 0.5 + 1.0)) * (_Wind * vertexUv.x);
    position = p.xyz;
    uv = vertexUv;
    // folds catch the light
    color = vertexColor.rgb * LightAround(0.5) * (0.76 + 0.2 * cos(wave) * vertexUv.x);
    gl_Position = _ViewProjection * p;
}
#endif

#ifdef FRAGMENT
void main() { Show(texture(_MainTex, uv)); }
#endif
