//! name Hv/Flash queue 3020 blend add zwrite off cull off
// Cameras among the crowd: points that light up for a moment now and then. Normals as for lamps; the colour's alpha sets the moment.
uniform vec4 _Color = vec4(1);
uniform float _Pause = 15;   // seconds between two flashes of one camera

#ifdef VERTEX
out vec2 away;
out float light;

void main() {
    float age = fract(_Time.x / _Pause + vertexColor.a * 7.31) * _Pause;
    light = max(1.0 - age * 9.0, 0.0);
    vec3 right = vec3(_View[0][0], _View[1][0], _View[2][0]), up = vec3(_View[0][1], _View[1][1], _View[2][1]);
    // those that are dark shrink to nothing and cost nothing
    vec3 p = vertexPosition + (right * vertexNormal.x + up * vertexNormal.y) * step(0.01, light);
    away = vertexUv * 2.0 - 1.0;
    gl_Position = _ViewProjection * _World * vec4(p, 1);
}
#endif

#ifdef FRAGMENT
in vec2 away;
in float light;

void main() {
    float star = max(1.0 - dot(away, away), 0.0);
    result = vec4(_Color.rgb, star * star * light);
}
#endif
