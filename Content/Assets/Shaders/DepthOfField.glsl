//! name Hidden/FastDepthOfField queue 3000 zwrite off ztest off cull off
//! pass zwrite off ztest off cull off
//! pass zwrite off ztest off cull off
// Pass 0 copies the picture, whose smaller copies are then the blurred ones; pass 1 picks among them by depth; pass 2 shows how much.
uniform sampler2D _MainTex;
uniform sampler2D _CameraDepth;
uniform vec4 _CameraRange = vec4(0.3, 1000, 0, 0);
uniform vec4 _UVScale = vec4(1, 1, 0, 0);
uniform float _FocusDistance = 10;
uniform float _FocusRange = 3;
uniform float _MaxTexLOD = 4;

#include "Parts/Picture.glsl"

#ifdef FRAGMENT
in vec2 uv;

float Blur() {
    float near = _CameraRange.x, far = _CameraRange.y, depth = texture(_CameraDepth, uv).r * 2.0 - 1.0;
    float away = 2.0 * near * far / (far + near - depth * (far - near));
    return clamp((abs(away - _FocusDistance) - _FocusRange) / max(_FocusDistance, 1.0), 0.0, 1.0);
}

void main() {
#if defined(PASS2)
    result = vec4(vec3(Blur()), 1);
#elif defined(PASS1)
    float level = Blur() * _MaxTexLOD;
    // four taps hide the square pixels of the small copies
    vec2 away = exp2(level) * 0.4 / vec2(textureSize(_MainTex, 0)), at = uv * _UVScale.xy;
    result = (textureLod(_MainTex, at + away, level) + textureLod(_MainTex, at - away, level)
            + textureLod(_MainTex, at + away * vec2(1, -1), level) + textureLod(_MainTex, at + away * vec2(-1, 1), level)) * 0.25;
#else
    result = texture(_MainTex, uv * _UVScale.xy);
#endif
}
#endif
