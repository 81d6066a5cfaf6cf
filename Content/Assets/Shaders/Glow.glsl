//! name Hv/Glow queue 3020 blend add zwrite off cull off
// Lamps: each quad lies on one point and opens towards the eye by its normal's x and y, in metres.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);

#ifdef VERTEX
out vec2 uv;
out vec4 color;

void main() {
    vec3 right = vec3(_View[0][0], _View[1][0], _View[2][0]), up = vec3(_View[0][1], _View[1][1], _View[2][1]);
    vec3 p = (_World * vec4(vertexPosition, 1)).xyz + right * vertexNormal.x + up * vertexNormal.y;
    uv = vertexUv;
    color = vertexColor * _Color;
    gl_Position = _ViewProjection * vec4(p, 1);
}
#endif

#ifdef FRAGMENT
in vec2 uv;
in vec4 color;

void main() {
    vec2 away = uv * 2.0 - 1.0;
    float glow = pow(max(0.0, 1.0 - length(away)), 2.5);
    result = vec4(color.rgb * texture(_MainTex, uv).rgb, color.a * glow);
}
#endif
