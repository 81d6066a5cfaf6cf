//! name Hv/Crowd queue 1990 cull off
// Spectators. Where the colour's alpha is 1 the mesh is a strip of them. Else four corners lie on one man's seat and open towards the eye:
// the normal holds the corner and his height, alpha his luck (0 for those at work), uv the first of his four pictures.
#define MANY_LAYERS
#include "Parts/Stand.glsl"
uniform float _Joy = 0.02;   // the share of them who are up and cheering

#ifdef VERTEX
const vec2 Cell = vec2(0.9, 2.2), Cells = vec2(32, 8);   // metres, and how many the picture has

// from 0 to 1 and back, like a ball
float Bounce(float beat) {
    float t = fract(beat);
    return 4.0 * t * (1.0 - t);
}

vec3 Corner(float luck) {
    vec2 toEye = normalize(_Eye.xz - position.xz), right = vec2(-toEye.y, toEye.x);
    // all look at the middle of the pitch, more or less
    vec2 facing = normalize(position.xz * vec2(-0.6, -1));
    float aside = dot(facing, right) + fract(luck * 13.0) * 0.8 - 0.4;
    // nobody has a picture of his back: from behind he is a shape against the light
    float ahead = dot(facing, toEye);
    color *= clamp(1.6 + 1.8 * ahead, 0.3, 1.0);
    // and right before the eye he ducks, or he would hide the taker of a corner
    float duck = clamp(-4.0 * ahead - 2.4, 0.0, 1.0) * clamp(4.0 - 0.2 * distance(_Eye.xyz, position), 0.0, 1.0);
    float alive = step(0.01, luck), cheers = step(fract(luck * 37.0 + _Time.x * 0.008), _Joy - duck) * alive;
    vec2 corner = vertexNormal.xy * mix(vec2(0.34, vertexNormal.z), Cell * vec2(0.48, 0.97), cheers);
    uv += (corner / Cell + vec2(0.5, 0.02)) / Cells + vec2(0, cheers * 0.25 + step(0.55, abs(aside)) * 0.5);
    float move = Bounce(_Time.x * mix(0.2 + 0.3 * luck, 1.6 + luck, cheers) + luck * 91.0) * alive;
    float across = corner.x * (aside < 0.0 ? -1.0 : 1.0) + (move - 0.5) * 0.05 * corner.y;
    return vec3(right.x * across, corner.y + move * cheers * 0.3 * _Joy - duck * (vertexNormal.z - 0.8), right.y * across);
}

void main() {
    position = (_World * vec4(vertexPosition, 1)).xyz;
    uv = vertexUv;
    color = vertexColor.rgb * LightAround(0.36) * 1.06;
    position += vertexColor.a < 1.0 ? Corner(vertexColor.a) : vec3(0, Bounce(_Time.x * 1.7 + position.y * 2.3 + uv.x * 5.0) * (0.04 + 0.35 * _Joy), 0);
    gl_Position = _ViewProjection * vec4(position, 1);
}
#endif

#ifdef FRAGMENT
void main() { Show(texture(_MainTex, uv, -0.3)); }
#endif
