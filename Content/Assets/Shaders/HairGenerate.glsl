//! name Assets/Models/player/Shader/hair_generate.shader queue 3000 zwrite off ztest off cull off
// Dyes a hair texture: dark grey strands take the dark colour, light ones the main colour, the brightest shine.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform vec4 _DarkColor;
uniform vec4 _SpecColor;
uniform float _AlphaCutoff;

#include "Parts/Picture.glsl"

#ifdef FRAGMENT
in vec2 uv;

void main() {
    vec4 t = texture(_MainTex, uv);
    vec3 dyed = mix(_DarkColor.rgb, _Color.rgb, smoothstep(0.25, 0.80, t.r));
    dyed = mix(dyed, _SpecColor.rgb, smoothstep(0.85, 1.0, t.r) * 0.35);
    result = vec4(dyed, t.a < _AlphaCutoff * 0.3 ? 0.0 : t.a);
}
#endif
