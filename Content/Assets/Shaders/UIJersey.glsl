//! name UI/Jersey queue 3000 cull off
// A kit on its mesh among widgets, kept inside one rectangle and out of another, in the UI's pixels.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform float _UseMask = -10;
uniform float _MinX;
uniform float _MinY;
uniform float _MaxX;
uniform float _MaxY;
uniform float _ExcludeMinX;
uniform float _ExcludeMinY;
uniform float _ExcludeMaxX;
uniform float _ExcludeMaxY;

#include "Parts/Figure.glsl"

#ifdef FRAGMENT
in vec3 normal;
in vec3 position;
in vec2 uv;
in vec4 color;

void main() {
    vec2 p = position.xy;
    if (_UseMask > 0.0 && (p.x < _MinX || p.y < _MinY || p.x > _MaxX || p.y > _MaxY)) discard;
    if (p.x > _ExcludeMinX && p.y > _ExcludeMinY && p.x < _ExcludeMaxX && p.y < _ExcludeMaxY) discard;
    vec3 n = normalize(normal);
    if (!gl_FrontFacing) n = -n;
    vec3 light = AmbientLight(n) * color.r;
    for (int i = 0; i < 4; i++) light += _LightColors[i].rgb * clamp((dot(n, _LightDirs[i].xyz) + 0.1) / 1.1, 0.0, 1.0);
    result = vec4(ToPicture(ToLight(texture(_MainTex, uv).rgb * _Color.rgb) * light), _Color.a);
}
#endif
