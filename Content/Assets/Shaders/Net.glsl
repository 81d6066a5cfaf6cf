//! name Hv/Net queue 3010 blend alpha zwrite off cull off
// Goal nets and other see-through cloth; uv in metres.
uniform vec4 _Color = vec4(1);
uniform float _Mesh = 0;       // metres from cord to cord, 0 for closed cloth
uniform float _Cord = 0.016;   // their thickness

#ifdef VERTEX
out vec2 uv;
out vec3 position;

void main() {
    vec4 p = ToWorld() * vec4(vertexPosition, 1);
    position = p.xyz;
    uv = vertexUv;
    gl_Position = _ViewProjection * p;
}
#endif

#ifdef FRAGMENT
in vec2 uv;
in vec3 position;

// How much of a pixel the cords cover. One thinner than a pixel gets paler, not thinner; where they come too close to be told apart they become a veil.
float Cords() {
    vec2 pixel = fwidth(uv) + 0.0001, away = abs(fract(uv / _Mesh + 0.5) - 0.5) * _Mesh;
    vec2 drawn = max(vec2(_Cord), pixel), cover = clamp((drawn * 0.5 - away) / pixel + 0.5, 0.0, 1.0) * _Cord / drawn;
    cover = mix(cover, vec2(_Cord / _Mesh), clamp(pixel / _Mesh * 5.0 - 1.5, 0.0, 1.0));
    return cover.x + cover.y - cover.x * cover.y;
}

void main() { result = vec4(Fogged(_Color.rgb, position), _Color.a * (_Mesh > 0.0 ? Cords() : 1.0)); }
#endif
