//! name Hv/Sky queue 2400 zwrite off cull off
// A dome round the eye; drawn last of the solid things, so only where sky is left.
// The mesh should be larger than the stadium, or cameras leave it out when its middle lies behind them.
uniform sampler2D _MainTex;                        // clouds: alpha
uniform vec4 _Top = vec4(0.035, 0.055, 0.14, 1);
uniform vec4 _Horizon = vec4(0.20, 0.28, 0.47, 1);
uniform float _Clouds = 0;

#ifdef VERTEX
out vec3 along;

void main() {
    along = vertexPosition;
    vec4 p = _ViewProjection * vec4(_Eye.xyz + normalize(vertexPosition) * 10.0, 1);
    gl_Position = p.xyww;   // at the far end of the view
}
#endif

#ifdef FRAGMENT
in vec3 along;

void main() {
    vec3 a = normalize(along);
    float height = clamp(a.y, 0.0, 1.0);
    vec3 sky = mix(_Horizon.rgb, _Top.rgb, pow(height, 0.55));
    if (_Clouds > 0.0) {
        float cloud = texture(_MainTex, a.xz / (a.y + 0.25) * 0.25 + _Time.y * 0.02).a;
        sky = mix(sky, vec3(dot(sky, vec3(0.6)) + 0.35), cloud * _Clouds * smoothstep(0.02, 0.25, height));
    }
    result = vec4(mix(sky, _Fog.rgb, _Fog.a * (1.0 - height)), 1);
}
#endif
