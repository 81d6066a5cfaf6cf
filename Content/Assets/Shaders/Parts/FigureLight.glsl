// The ambient light that a stadium gives its figures.
uniform vec4 player_AmbientColor;   // half as bright as it is meant
uniform sampler2D player_FieldLightMap;
uniform vec4 player_FieldLightMapUVTransform = vec4(1, 1, 0, 0);
uniform vec4 player_FieldLightMapPosMinMax;

#ifdef FRAGMENT
// close to pow(x, sharp) for a sharp of 6 or more, without its logarithm
float Peak(float x, float sharp) {
    float y = clamp(1.0 - (1.0 - x) * sharp * 0.125, 0.0, 1.0);
    y *= y;
    y *= y;
    return y * y;
}

vec3 FigureAmbient(vec3 normal, vec3 position) {
    vec3 light = _Ambient.rgb, shade = vec3(1);
#ifdef PLAYER_AMBIENT_COLOR
    light = player_AmbientColor.rgb * 2.0;
#endif
#ifdef PLAYER_FIELD_LIGHTMAP
    vec4 field = player_FieldLightMapPosMinMax;
    vec2 place = (position.xz - field.xy) / max(field.zw - field.xy, vec2(0.01));
    shade = textureLod(player_FieldLightMap, place * player_FieldLightMapUVTransform.xy + player_FieldLightMapUVTransform.zw, 0.0).rgb;
#endif
    // portraits and the figures of windows, which are drawn without perspective, don't stand in the stadium
    return (distance(_Eye.xyz, position) > 1e4 ? _Ambient.rgb : light * shade) * AmbientTint(normal);
}
#endif
