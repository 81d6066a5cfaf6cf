//! name Legacy~Shaders/Particles/Alpha~Blended queue 3000 blend alpha zwrite off cull off
// A dyed picture: logos on kits, particles, lines and trails.
uniform sampler2D _MainTex;
uniform vec4 _TintColor = vec4(1);

#include "Parts/Tinted.glsl"

#ifdef FRAGMENT
in vec2 uv;
in vec4 color;

void main() { result = texture(_MainTex, uv) * color; }
#endif
