// What stands, people and flags have in common. Vertex colour: baked light.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform vec4 _Roof;   // see Opening
uniform vec4 _StandLight = vec4(1);

#ifdef VERTEX
out vec2 uv;
out vec3 color;
out vec3 position;

// for round and thin things, of which every lamp reaches a share
vec3 LightAround(float share) {
    vec3 light = _LightColors[0].rgb * Sunlit(position, _Roof) + _LightColors[1].rgb + _LightColors[2].rgb + _LightColors[3].rgb;
    return sqrt(_Ambient.rgb + light * share) * _StandLight.rgb;
}
#endif

#ifdef FRAGMENT
in vec2 uv;
in vec3 color;
in vec3 position;

void Show(vec4 paint) {
    if (paint.a < 0.45) discard;
    vec3 plain = paint.rgb * color * _Color.rgb;
#if defined(CHEAP) || defined(MANY_LAYERS)
    // nearly the same colours without squares and roots
    result = vec4(plain * (1.27 - 0.25 * plain), _Color.a);
#else
    result = vec4(Fogged(ToPicture(ToLight(plain) * (1.55 * Lens())), position), _Color.a);
#endif
}
#endif
