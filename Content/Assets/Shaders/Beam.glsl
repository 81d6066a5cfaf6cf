//! name Hv/Beam queue 3015 blend add zwrite off cull off
// Light of floodlights in hazy air: bright at the lamp, where v is 0, and soft at the sides.
uniform vec4 _Color = vec4(0.5, 0.62, 0.9, 0.2);

#ifdef VERTEX
out vec2 uv;

void main() {
    uv = vertexUv;
    gl_Position = _ViewProjection * _World * vec4(vertexPosition, 1);
}
#endif

#ifdef FRAGMENT
in vec2 uv;

void main() {
    float side = 1.0 - abs(uv.x * 2.0 - 1.0), far = 1.0 - uv.y;
    result = vec4(_Color.rgb, _Color.a * side * side * far * far);
}
#endif
