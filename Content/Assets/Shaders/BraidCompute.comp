//! kernels UpdateFixedBones UpdatePosition ResolveConstraints UpdateCollision UpdateVelocity BulidMatrics
// Braids as chains of bones: the first ones follow the head, the others swing by their tails' speed.
#ifdef UpdateCollision
layout(local_size_x = 8) in;
#else
layout(local_size_x = 16) in;
#endif

struct Bone {
    mat4 bindpose, rest, restInverse;   // rest: against the parent bone
    vec3 tail; float length;
    vec3 before; int parent;
    vec3 velocity; uint matrixAndBraid;
};

struct Braid {
    mat4 toMesh, headToWorld, worldToHead;
    vec4 balls[6];
    int ballCount; uint fixedRange, freeRange; int unused;
};

layout(std430) buffer _braids { Braid braids[]; };
layout(std430) buffer _bones { Bone bones[]; };
layout(rgba32f) uniform writeonly image2D _boneMatrixTex;
uniform int _counts[4];   // braids, bones, fixed bones, matrices in a texture row
uniform float _deltaTime;

int Me() { return int(gl_GlobalInvocationID.x); }
int Free() { return _counts[2] + Me(); }
float Step() { return clamp(_deltaTime, 0.001, 0.033); }
Braid BraidOf(int bone) { return braids[bones[bone].matrixAndBraid & 0xFFFFu]; }

// the first fixed bone carries the others
mat4 FixedWorld(Braid braid, int bone) {
    int root = int(braid.fixedRange >> 16);
    mat4 world = braid.headToWorld * bones[root].rest;
    return bone == root ? world : world * bones[bone].rest;
}

vec3 HeadOf(int bone) {
    int parent = bones[bone].parent;
    if (parent >= _counts[2]) return bones[parent].tail;
    Braid braid = BraidOf(bone);
    return ((parent < 0 ? braid.headToWorld : FixedWorld(braid, parent)) * bones[bone].rest[3]).xyz;
}

// where a bone ends in its own space: at its first child, or as far on as it lies from its parent
vec3 RestTail(int bone) {
    uint range = BraidOf(bone).freeRange;
    int first = _counts[2] + int(range >> 16), count = int(range & 0xFFFFu);
    for (int i = first; i < first + count; i++) if (bones[i].parent == bone) return bones[i].rest[3].xyz;
    return mat3(bones[bone].restInverse) * bones[bone].rest[3].xyz;
}

// the shortest turn from one direction to another
mat3 Turn(vec3 from, vec3 to) {
    vec3 axis = cross(from, to);
    float cosine = dot(from, to);
    if (cosine < -0.999) return mat3(1);
    mat3 skew = mat3(0, axis.z, -axis.y, -axis.z, 0, axis.x, axis.y, -axis.x, 0);
    return mat3(1) + skew + skew * skew / (1.0 + cosine);
}

mat4 FreeWorld(int bone) {
    int chain[16], count = 0, up = bone;
    for (; up >= _counts[2] && count < 16; up = bones[up].parent) chain[count++] = up;
    Braid braid = BraidOf(bone);
    mat4 world = up < 0 ? braid.headToWorld : FixedWorld(braid, up);
    for (int i = count - 1; i >= 0; i--) {
        world = world * bones[chain[i]].rest;
        vec3 straight = mat3(world) * RestTail(chain[i]), hanging = bones[chain[i]].tail - world[3].xyz;
        if (dot(straight, straight) < 1e-10 || dot(hanging, hanging) < 1e-10) continue;
        mat3 turned = Turn(normalize(straight), normalize(hanging)) * mat3(world);
        world = mat4(vec4(turned[0], 0), vec4(turned[1], 0), vec4(turned[2], 0), world[3]);
    }
    return world;
}

// each matrix fills a block of two by two texels
void Write(int bone, mat4 world) {
    int n = int(bones[bone].matrixAndBraid >> 16);
    if (n == 0xFFFF) return;
    mat4 m = BraidOf(bone).toMesh * world * bones[bone].bindpose;
    ivec2 at = ivec2(n % _counts[3], n / _counts[3]) * 2;
    imageStore(_boneMatrixTex, at, m[0]);
    imageStore(_boneMatrixTex, at + ivec2(1, 0), m[1]);
    imageStore(_boneMatrixTex, at + ivec2(0, 1), m[2]);
    imageStore(_boneMatrixTex, at + ivec2(1, 1), m[3]);
}

void UpdateFixedBones() {
    if (Me() >= _counts[0]) return;
    Braid braid = braids[Me()];
    int first = int(braid.fixedRange >> 16), count = int(braid.fixedRange & 0xFFFFu);
    for (int i = first; i < first + count; i++) Write(i, FixedWorld(braid, i));
}

void UpdatePosition() {
    if (Free() >= _counts[1]) return;
    int i = Free();
    bones[i].before = bones[i].tail;
    bones[i].velocity.y -= 9.81 * Step();
    bones[i].tail += bones[i].velocity * Step();
}

void ResolveConstraints() {
    if (Free() >= _counts[1]) return;
    int i = Free();
    vec3 head = HeadOf(i), along = bones[i].tail - head;
    bones[i].tail = head + (dot(along, along) < 1e-10 ? vec3(0, -1, 0) : normalize(along)) * bones[i].length;
}

void UpdateCollision() {
    if (Free() >= _counts[1]) return;
    int i = Free();
    Braid braid = BraidOf(i);
    for (int k = 0; k < min(braid.ballCount, 6); k++) {
        vec3 away = bones[i].tail - braid.balls[k].xyz;
        float far = length(away), radius = braid.balls[k].w;
        if (far < radius && far > 1e-5) bones[i].tail = braid.balls[k].xyz + away / far * radius;
    }
}

void UpdateVelocity() {
    if (Free() >= _counts[1]) return;
    int i = Free();
    vec3 v = (bones[i].tail - bones[i].before) / Step() * 0.95;
    // a player who is put elsewhere must not whip his hair
    bones[i].velocity = v * min(1.0, 6.0 / max(length(v), 1e-5));
}

void BulidMatrics() {
    if (Me() >= _counts[0]) return;
    uint range = braids[Me()].freeRange;
    int first = _counts[2] + int(range >> 16), count = int(range & 0xFFFFu);
    for (int i = first; i < first + count; i++) Write(i, FreeWorld(i));
}
