//! name Hv/Board queue 2000 cull off
// Boards of light: the picture moves on, close up its lamps show.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform float _Scroll = 0;              // pictures a second
uniform vec4 _Lamps = vec4(1024, 64, 0, 0);   // lamps across and up one picture

#ifdef VERTEX
out vec2 uv;
out vec3 position;

void main() {
    vec4 p = _World * vec4(vertexPosition, 1);
    position = p.xyz;
    uv = vertexUv + vec2(fract(_Time.x * _Scroll), 0);
    gl_Position = _ViewProjection * p;
}
#endif

#ifdef FRAGMENT
in vec2 uv;
in vec3 position;

void main() {
    vec2 lamp = uv * _Lamps.xy, near = fwidth(lamp);
    float show = clamp(1.0 - max(near.x, near.y) * 2.0, 0.0, 1.0);
    vec2 away = fract(lamp) - 0.5;
    float dot_ = mix(1.0, clamp(1.35 - dot(away, away) * 4.5, 0.0, 1.0), show);
    result = vec4(Fogged(texture(_MainTex, uv).rgb * _Color.rgb * dot_, position), _Color.a);
}
#endif
