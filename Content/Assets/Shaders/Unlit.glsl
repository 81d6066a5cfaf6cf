//! name Unlit/Texture queue 2000 cull off
// Shows the texture as it is. An alpha below one half cuts a hole.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);

#include "Parts/Colored.glsl"

#ifdef FRAGMENT
in vec2 uv;
in vec4 color;

void main() {
    vec4 t = texture(_MainTex, uv);
    if (t.a < 0.5) discard;
    result = vec4(t.rgb * color.rgb, color.a);
}
#endif
