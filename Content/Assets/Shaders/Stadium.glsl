//! name Halvorine/Stadium~Diffuse queue 2000 cull off
// Stands, roof and other fixed things.
#include "Parts/Stand.glsl"
#include "Parts/Building.glsl"

#ifdef FRAGMENT
void main() { Show(texture(_MainTex, uv)); }
#endif
