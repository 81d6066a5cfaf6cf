//! name Halvorine/Stadium~Diffuse queue 2000 cull off
// Stands, roof and other fixed things. Vertex colour: baked light.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform float _Lit = 0;   // 1 adds the scene's lamps to the baked light
uniform vec4 _Roof;       // see Opening
uniform vec4 _StandLight = vec4(1);

#ifdef VERTEX
out vec2 uv;
out vec3 color;
out vec3 position;

void main() {
    vec4 p = _World * vec4(vertexPosition, 1);
    position = p.xyz;
    uv = vertexUv;
    vec3 n = normalize(mat3(_World) * vertexNormal), light = _LightColors[0].rgb * max(dot(n, _LightDirs[0].xyz), 0.0) * Sunlit(position, _Roof);
    for (int i = 1; i < 4; i++) light += _LightColors[i].rgb * max(dot(n, _LightDirs[i].xyz), 0.0);
    color = vertexColor.rgb * mix(vec3(1), sqrt(_Ambient.rgb + light * 0.6) * _StandLight.rgb, _Lit);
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
#ifdef CHEAP
    result = vec4(t.rgb * color * _Color.rgb, _Color.a);
#else
    result = vec4(Fogged(ToPicture(ToLight(t.rgb * color * _Color.rgb) * 1.55), position), _Color.a);
#endif
}
#endif
