#ifdef VERTEX
out vec2 uv;
out vec4 color;

void main() {
    uv = vertexUv;
    color = vertexColor * _Color;
    gl_Position = _ViewProjection * ToWorld() * vec4(vertexPosition, 1);
}
#endif
