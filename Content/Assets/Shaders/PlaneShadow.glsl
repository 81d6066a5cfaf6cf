//! name Hv/PlaneShadow queue 2002 blend alpha zwrite off cull off stencil once
// Flattens the mesh on the ground away from the light.
uniform vec4 _LightDir = vec4(0, 0.94, 0.34, 0);
uniform vec4 _LightDir1;          // set by stadiums and renderers that bring their own light
uniform vec4 _Roof;               // see Opening
uniform vec4 _ShadowColor = vec4(0, 0, 0, 0.5);
uniform float _ShadowFalloff = 1;   // how fast it pales with height
uniform float _ShadowHFalloff = 1;  // and with its length on the ground
uniform float _ShadowY;
uniform float _ShadowShare = 1;     // less below a figure that fades

#ifdef VERTEX
out float strength;

void main() {
    mat4 world = ToWorld();
    vec3 p = (world * vec4(vertexPosition, 1)).xyz;
    vec3 light = _LightDir1.y > 0.0 ? _LightDir1.xyz : _LightDir.xyz;
    float height = max(p.y - _ShadowY, 0.0);
    vec2 along = light.xz / max(light.y, 0.05) * height;
    // grass in the shade still has the light of the sky
    strength = 0.8 * _ShadowShare / (1.0 + 0.4 * _ShadowFalloff * height + 0.15 * _ShadowHFalloff * length(along));
    strength *= mix(0.5, 1.0, Sunlit(p, _Roof));   // faint where the stands throw theirs
    // two centimetres above the grass, or both would flicker through each other
    // and a little fuller than the figure, whose legs would throw broken lines from afar
    vec2 fuller = (mat3(world) * vertexNormal).xz * min(distance(p, _Eye.xyz) * 0.0007, 0.035);
    gl_Position = _ViewProjection * vec4(p.x - along.x + fuller.x, _ShadowY + 0.02, p.z - along.y + fuller.y, 1);
}
#endif

#ifdef FRAGMENT
in float strength;

void main() { result = vec4(_ShadowColor.rgb, _ShadowColor.a * strength); }
#endif
