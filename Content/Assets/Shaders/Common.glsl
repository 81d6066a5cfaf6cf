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

mat4 Skin() {
    return _Bones[vertexBones.x] * vertexWeights.x + _Bones[vertexBones.y] * vertexWeights.y
         + _Bones[vertexBones.z] * vertexWeights.z + _Bones[vertexBones.w] * vertexWeights.w;
}
#else
mat4 Skin() { return mat4(1); }
#endif
#endif

#ifdef FRAGMENT
out vec4 result;
#endif
