//! name Halvorine/Stadium~Diffuse~Detail queue 2000 cull off
// Fixed things with a fine structure.
#include "Parts/Stand.glsl"
#include "Parts/Building.glsl"
uniform sampler2D _DetailTex;   // grey, repeated: concrete and steel
uniform float _DetailScale = 8;

#ifdef FRAGMENT
void main() { Show(texture(_MainTex, uv) * vec4(texture(_DetailTex, uv * _DetailScale).rgb * 2.0, 1)); }
#endif
