//! name Halvorine/Stadium~Wall queue 2000
// Cloth on a wall. When the stand behind it gives way, so does the cloth: it has no back.
#include "Parts/Stand.glsl"
#include "Parts/Building.glsl"

#ifdef FRAGMENT
void main() { Show(texture(_MainTex, uv)); }
#endif
