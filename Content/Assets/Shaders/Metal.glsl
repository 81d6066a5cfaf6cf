//! name Halvorine/Metal queue 2000 cull off
// Trophies, in a studio that stands round the eye: two tall lamps at the sides, a bright ceiling, a dark floor.
// Vertex colour: the metal; an alpha of 0 makes it lacquer.
uniform vec4 _Color = vec4(1);
uniform float _Locked = 0;   // 1 shows only the form, in _Color

#ifdef VERTEX
out vec3 normal;
out vec4 color;

void main() {
    normal = mat3(_View) * (mat3(_World) * vertexNormal);
    color = vertexColor;
    gl_Position = _ViewProjection * ToWorld() * vec4(vertexPosition, 1);
}
#endif

#ifdef FRAGMENT
in vec3 normal;
in vec4 color;

float Lamp(float angle, float at, float width) {
    float far = (angle - at) / width;
    return exp(-far * far * far * far);
}

void main() {
    vec3 n = normalize(normal);
    n.z = abs(n.z);
    vec3 r = vec3(2.0 * n.z * n.xy, 2.0 * n.z * n.z - 1.0);
    float angle = atan(r.x, r.z), level = sqrt(max(1.0 - r.y * r.y, 0.0));
    float lamps = (Lamp(angle, -1.25, 0.34) + 0.75 * Lamp(angle, 0.85, 0.16) + 0.45 * Lamp(angle, 1.9, 0.3)) * smoothstep(0.15, 0.6, level);
    float room = 0.34 + 0.34 * smoothstep(-0.5, 0.9, r.y) + 0.22 * smoothstep(0.55, 0.95, r.y) - 0.12 * smoothstep(0.0, -0.7, r.y);
    vec3 metal = color.rgb * (room * 1.15 + 0.1) + mix(color.rgb, vec3(1), 0.45) * lamps * 0.85;
    float edge = pow(1.0 - n.z, 3.0);
    vec3 lacquer = color.rgb * (0.7 + 0.5 * n.y) + vec3(0.5, 0.56, 0.68) * (lamps * 0.3 + edge * 0.25);
    vec3 seen = mix(lacquer, metal, color.a);
    float bright = dot(seen, vec3(0.3, 0.55, 0.15));
    result = vec4(mix(seen * _Color.rgb, _Color.rgb * (0.25 + 1.1 * bright), _Locked), 1);
}
#endif
