uniform float _Lit = 0;   // 1 adds the scene's lamps to the baked light

#ifdef VERTEX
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
