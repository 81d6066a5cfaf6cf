//! name Hv/Rain queue 3030 blend alpha zwrite off cull off
// Drops or flakes in a box round the eye. Positions lie between 0 and 1; the normal's x and y open each to a streak or a flake.
uniform vec4 _Color = vec4(0.82, 0.88, 0.95, 0.34);
uniform vec4 _Box = vec4(34, 20, 34, 0);
uniform vec4 _Fall = vec4(1.5, -17, 0.8, 0);   // metres a second
uniform vec4 _Size = vec4(0.012, 0.45, 0, 0);  // half width and half length
uniform float _Swirl = 0;                      // metres by which flakes drift

#ifdef VERTEX
out vec2 away;

void main() {
    vec3 p = vertexPosition * _Box.xyz + _Fall.xyz * _Time.x;
    p.xz += _Swirl * sin(_Time.x * 1.3 + vertexPosition.zx * 40.0);
    // the box travels with the eye, but its drops stay where they are in the world
    vec3 ahead = vec3(_View[0][2], _View[1][2], _View[2][2]), corner = _Eye.xyz + (ahead * 0.9 - 1.0) * _Box.xyz * 0.5;
    p = corner + mod(p - corner, _Box.xyz);
    // drops close to the eye would hide the play
    float size = clamp(distance(p, _Eye.xyz) * 0.07, 0.2, 1.0);
    vec3 right = vec3(_View[0][0], _View[1][0], _View[2][0]), along = _Swirl > 0.0 ? vec3(_View[0][1], _View[1][1], _View[2][1]) : normalize(_Fall.xyz);
    away = vertexUv * 2.0 - 1.0;
    gl_Position = _ViewProjection * vec4(p + right * vertexNormal.x * _Size.x * size + along * vertexNormal.y * _Size.y * size, 1);
}
#endif

#ifdef FRAGMENT
in vec2 away;

void main() { result = vec4(_Color.rgb, _Color.a * max(1.0 - dot(away, away), 0.0)); }
#endif
