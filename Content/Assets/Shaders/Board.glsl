//! name Hv/Board queue 2000 cull off
// Boards of light: all show the same one of the picture's sponsors, until the next one rolls in. Close up their lamps show.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform float _Sponsors = 8;   // side by side in the picture
uniform float _First = 0;
uniform float _Stay = 18;      // seconds
uniform vec4 _Lamps = vec4(1024, 64, 0, 0);   // lamps across and up one picture

#ifdef VERTEX
out vec2 uv;
out vec3 position;

void main() {
    vec4 p = _World * vec4(vertexPosition, 1);
    position = p.xyz;
    uv = vertexUv;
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
    float turn = _Time.x / _Stay, rolled = floor(turn) + _First + max(1.0 - (1.0 - fract(turn)) * _Stay * 1.5, 0.0) + 0.98 - 0.96 * uv.y;
    vec2 at = vec2((fract(uv.x * _Sponsors) * 0.99 + 0.005 + floor(rolled)) / _Sponsors, 1.0 - fract(rolled));
    // sharper than a slanted view would make it, so that the words can be read behind the goals
    vec3 shown = textureGrad(_MainTex, at, dFdx(uv) * 0.6, dFdy(uv) * 0.6).rgb;
    result = vec4(Fogged(shown * _Color.rgb * dot_, position), _Color.a);
}
#endif
