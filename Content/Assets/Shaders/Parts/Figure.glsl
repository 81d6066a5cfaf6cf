#ifdef VERTEX
out vec3 normal;
out vec3 position;
out vec2 uv;
out vec4 color;

void main() {
    mat4 world = ToWorld();
    vec4 p = world * vec4(vertexPosition, 1);
    normal = mat3(world) * vertexNormal;
    position = p.xyz;
    uv = vertexUv;
    color = vertexColor;
    gl_Position = _ViewProjection * p;
}
#endif
