//! name Hv/ApplyColor1Color2 queue 3000 zwrite off ztest off cull off
// Dyes a white kit piece: the pattern's alpha 1 is the first colour, 0 the second.
// A colour without alpha is none: there the pattern shows its own colours.
uniform sampler2D _MainTex;    // white, with folds
uniform sampler2D _AlphaTex;
uniform vec4 _Color1;
uniform vec4 _Color2;

#include "Parts/Picture.glsl"

#ifdef FRAGMENT
in vec2 uv;

void main() {
    vec4 white = texture(_MainTex, uv), pattern = texture(_AlphaTex, uv);
    vec3 first = _Color1.a > 0.0 ? white.rgb * _Color1.rgb : pattern.rgb;
    vec3 second = _Color2.a > 0.0 ? white.rgb * _Color2.rgb : pattern.rgb;
    result = vec4(mix(second, first, pattern.a), white.a);
}
#endif
