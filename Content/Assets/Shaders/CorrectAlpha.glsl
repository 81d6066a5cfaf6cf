//! name Unlit/CorrectRT_Alpha queue 3000 zwrite off ztest off cull off
// From one picture over blue and the same over black: where blue shines through, nothing stood.
uniform sampler2D _MainTex;   // over blue
uniform sampler2D _RGBTex;    // over black

#include "Parts/Picture.glsl"

#ifdef FRAGMENT
in vec2 uv;

void main() {
    vec3 blue = texture(_MainTex, uv).rgb, black = texture(_RGBTex, uv).rgb;
    float alpha = clamp(1.0 - (blue.b - black.b), 0.0, 1.0);
    result = vec4(alpha > 0.0 ? min(black / alpha, vec3(1)) : vec3(0), alpha);
}
#endif
