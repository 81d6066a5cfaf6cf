// Stands before every shader. One view's shared values:
layout(std140) uniform Scene {
    mat4 _View, _ViewProjection;
    vec4 _Eye;
    vec4 _Screen;      // width, height, 1 / width, 1 / height
    vec4 _Time;        // seconds, seconds / 20, seconds of this frame
    vec4 _Ambient;
    vec4 _Fog;         // colour; alpha 1 for on
    vec4 _LightDirs[4];
    vec4 _LightColors[4];
};

// 1 where a way out leads through the opening of a roof: half its length and width, its rounding, its height; 0 high for no roof.
// Its edge is so many metres soft.
float Opening(vec3 position, vec3 way, vec4 roof, float soft_) {
    if (roof.w <= position.y) return 1.0;
    vec2 beyond = max(abs(position.xz + way.xz * ((roof.w - position.y) / max(way.y, 0.01))) - roof.xy + roof.z, 0.0);
    return clamp((roof.z * roof.z - dot(beyond, beyond)) / (2.0 * soft_ * roof.z) + 0.5, 0.0, 1.0);
}

float Sunlit(vec3 position, vec4 roof) { return Opening(position, _LightDirs[0].xyz, roof, 1.25); }

#ifdef VERTEX
layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec2 vertexUv;
layout(location = 3) in vec4 vertexColor;
layout(location = 4) in uvec4 vertexBones;
layout(location = 5) in vec4 vertexWeights;
layout(location = 6) in float vertexGlyph;
uniform mat4 _World;

#ifdef BONES
layout(std140) uniform Bones { mat4 _Bones[64]; };

// from the mesh to the world
mat4 ToWorld() {
    return _Bones[vertexBones.x] * vertexWeights.x + _Bones[vertexBones.y] * vertexWeights.y
         + _Bones[vertexBones.z] * vertexWeights.z + _Bones[vertexBones.w] * vertexWeights.w;
}
#else
mat4 ToWorld() { return _World; }
#endif
#endif

#ifdef FRAGMENT
out vec4 result;

// textures hold colours as the eye sees them; light adds up on their squares
vec3 ToLight(vec3 seen) { return seen * seen; }

// bright places flatten out like on film, so that folds still show on a white shirt
vec3 ToPicture(vec3 light) {
    light /= 1.0 + light * 0.22;
    vec3 above = max(light - 0.6, 0.0) * 2.5;
    return sqrt(clamp(min(light, vec3(0.6)) + 0.4 * above * inversesqrt(1.0 + above * above), 0.0, 1.0));
}

// green from the grass below, blue from the sky above
vec3 AmbientTint(vec3 normal) { return mix(vec3(0.44, 0.50, 0.36), vec3(1.0, 1.16, 1.44), normal.y * 0.5 + 0.5); }

vec3 AmbientLight(vec3 normal) { return _Ambient.rgb * AmbientTint(normal); }

// a lens lets a little less light into the corners; the players keep theirs
float Lens() {
    vec2 away = gl_FragCoord.xy * _Screen.zw - 0.5;
    return 1.06 - 0.5 * dot(away, away);
}

vec3 Fogged(vec3 color, vec3 position) {
    float far = max(distance(position, _Eye.xyz) - 40.0, 0.0) * 0.005;
    return mix(color, _Fog.rgb, _Fog.a * far / (1.0 + far));
}
#endif
