//! name Hv/Cloth queue 2000 cull off
// Flags in the wind: the picture's left edge hangs on the pole, the right one flies.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform float _Wind = 0.35;   // metres by which the free end swings
uniform vec4 _Roof;           // see Opening
uniform vec4 _StandLight = vec4(1);

#ifdef VERTEX
out vec2 uv;
out vec3 color;
out vec3 position;

void main() {
    vec4 p = _World * vec4(vertexPosition, 1);
    float wave = vertexUv.x * 5.0 - _Time.x * 6.0 + p.x * 0.7 + p.z * 1.3;
    vec3 n = normalize(mat3(_World) * vertexNormal);
    p.xyz += (n * sin(wave) + vec3(0, 0.5, 0) * cos(wave * 0.5 + 1.0)) * (_Wind * vertexUv.x);
    position = p.xyz;
    uv = vertexUv;
    vec3 light = _LightColors[0].rgb * Sunlit(position, _Roof);
    for (int i = 1; i < 4; i++) light += _LightColors[i].rgb;
    // folds catch the light
    color = vertexColor.rgb * _Color.rgb * _StandLight.rgb * sqrt(_Ambient.rgb + light * 0.5) * (0.84 + 0.2 * cos(wave) * vertexUv.x);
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
