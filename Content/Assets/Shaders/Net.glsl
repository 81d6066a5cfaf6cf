//! name Hv/Net queue 3010 blend alpha zwrite off cull off
// Goal nets and other see-through cloth: the texture's alpha is the yarn.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);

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

void main() {
    vec4 t = texture(_MainTex, uv) * _Color;
    result = vec4(Fogged(t.rgb, position), t.a);
}
#endif
