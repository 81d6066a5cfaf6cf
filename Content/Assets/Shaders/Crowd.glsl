//! name Hv/Crowd queue 2010 cull off
// Rows of people on upright strips. Vertex colour: baked light. They bob a little, row by row.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform float _Sway = 0.05;   // metres

#ifdef VERTEX
out vec2 uv;
out vec3 color;
out vec3 position;

void main() {
    vec4 p = _World * vec4(vertexPosition, 1);
    float beat = _Time.x * 5.0 + p.y * 7.3 + vertexUv.x * 2.1;
    p.y += _Sway * abs(sin(beat));
    position = p.xyz;
    uv = vertexUv;
    color = vertexColor.rgb * _Color.rgb;
    gl_Position = _ViewProjection * p;
}
#endif

#ifdef FRAGMENT
in vec2 uv;
in vec3 color;
in vec3 position;

void main() {
    vec4 t = texture(_MainTex, uv);
    if (t.a < 0.45) discard;
    result = vec4(Fogged(ToPicture(ToLight(t.rgb * color) * 1.55), position), _Color.a);
}
#endif
