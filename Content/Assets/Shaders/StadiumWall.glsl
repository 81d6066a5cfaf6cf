//! name Halvorine/Stadium~Wall queue 2000 cull off
// Cloth on a wall. Its back is seen when the stand gives way, and is plain: the words would be mirrored there.
#include "Parts/Stand.glsl"
#include "Parts/Building.glsl"

#ifdef FRAGMENT
const vec4 Back = vec4(.11, .13, .17, 1);

void main() { Show(mix(Back, texture(_MainTex, uv), float(gl_FrontFacing))); }
#endif
