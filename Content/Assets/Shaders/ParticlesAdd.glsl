//! name Particles/Add queue 3010 blend add zwrite off cull off
// Light on light: sparks, flashes, flares.
uniform sampler2D _MainTex;
uniform vec4 _TintColor = vec4(1);

#include "Parts/Tinted.glsl"

#ifdef FRAGMENT
in vec2 uv;
in vec4 color;

void main() { result = texture(_MainTex, uv) * color; }
#endif
