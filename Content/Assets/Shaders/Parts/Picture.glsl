#ifdef VERTEX
out vec2 uv;

void main() {
    uv = vertexUv;
    gl_Position = _ViewProjection * vec4(vertexPosition.xy, 0, 1);
}
#endif
