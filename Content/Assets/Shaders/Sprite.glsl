//! name Sprites/Default queue 3000 blend alpha zwrite off cull off
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);

#include "Parts/Colored.glsl"

#ifdef FRAGMENT
in vec2 uv;
in vec4 color;

void main() { result = texture(_MainTex, uv) * color; }
#endif
