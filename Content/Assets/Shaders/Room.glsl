//! name Halvorine/Room queue 2000 cull off
// Walls indoors. Their shadows are painted into the vertex colours; the scene's first light models them.
uniform sampler2D _MainTex;

#ifdef VERTEX
out vec2 uv;
out vec3 color;

void main() {
    float facing = max(dot(normalize(mat3(_World) * vertexNormal), _LightDirs[0].xyz), 0.0);
    uv = vertexUv;
    color = vertexColor.rgb * (_Ambient.rgb + _LightColors[0].rgb * facing);
    gl_Position = _ViewProjection * _World * vec4(vertexPosition, 1);
}
#endif

#ifdef FRAGMENT
in vec2 uv;
in vec3 color;

void main() {
    result = vec4(texture(_MainTex, uv).rgb * color, 1);
}
#endif
