//! name Hv/Crowd queue 2010 cull off
// Rows of people on upright strips. Vertex colour: baked light. They bob a little, row by row.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform float _Sway = 0.05;   // metres
uniform float _Lit = 0;       // 1 adds the scene's lamps to the baked light
uniform vec4 _Roof;           // see Opening
uniform vec4 _StandLight = vec4(1);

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
    // people are round: every lamp reaches half of them
    vec3 light = _LightColors[0].rgb * Sunlit(position, _Roof);
    for (int i = 1; i < 4; i++) light += _LightColors[i].rgb;
    color = vertexColor.rgb * _Color.rgb * mix(vec3(1), sqrt(_Ambient.rgb + light * 0.45) * _StandLight.rgb, _Lit);
    gl_Position = _ViewProjection * p;
}
#endif

#ifdef FRAGMENT
in vec2 uv;
in vec3 color;
in vec3 position;

void main() {
    // a little out of focus, which also keeps it from flickering
    vec4 t = texture(_MainTex, uv, 0.4);
    if (t.a < 0.45) discard;
    result = vec4(Fogged(ToPicture(ToLight(t.rgb * color) * (1.4 * Lens())), position), _Color.a);
}
#endif
