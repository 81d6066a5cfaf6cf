//! name Hv/ApplyAddMap queue 3000 zwrite off ztest off cull off
// Lays folds and shade over a finished atlas: middle grey changes nothing, an alpha of 0 neither.
uniform sampler2D _MainTex;
uniform sampler2D _AddTex;

#include "Parts/Picture.glsl"

#ifdef FRAGMENT
in vec2 uv;

void main() {
    vec4 atlas = texture(_MainTex, uv), add = texture(_AddTex, uv);
    result = vec4(atlas.rgb * mix(vec3(1), add.rgb * 2.0, add.a), atlas.a);
}
#endif
