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

const float Damping = 3.5;        // a second
const float Wind = 0.6;           // of the head's speed, a second
const float Inertia = 0.9;        // how much of a change of the head's speed the hair lags behind
const float Stiffness = 45.0;     // metres a second squared towards the modelled shape, at the knot
const float StiffMetres = 0.06;   // it fades over this length
const float Recoil = 0.75;
const float SmoothSeconds = 0.04; // poses come in steps of their own, which must not shake the hair
const float Fastest = 15.0, FastestSwing = 3.0;   // metres a second

int Me() { return int(gl_GlobalInvocationID.x); }
int Free() { return _counts[2] + Me(); }
bool Halted() { return _deltaTime < 0.0005; }
float Step() { return min(_deltaTime, 0.034); }
int BraidOf(int bone) { return int(bones[bone].matrixAndBraid & 0xFFFFu); }
int RootOf(int bone) { return int(braids[BraidOf(bone)].fixedRange >> 16); }
float Smoothing() { return 1.0 - exp(-Step() / SmoothSeconds); }

// by how much the smoothed speed of a head follows its real one in this frame
vec3 Push(int root) { return (bones[root].before / _deltaTime - bones[root].velocity) * Smoothing(); }

// the first fixed bone carries the others
mat4 FixedWorld(int braid, int bone) {
    if (bone < 0) return braids[braid].headToWorld;
    int root = int(braids[braid].fixedRange >> 16);
    mat4 world = braids[braid].headToWorld * bones[root].rest;
    return bone == root ? world : world * bones[bone].rest;
}

vec3 HeadOf(int bone) {
    int parent = bones[bone].parent;
    if (parent >= _counts[2]) return bones[parent].tail;
    return (FixedWorld(BraidOf(bone), parent) * bones[bone].rest[3]).xyz;
}

// where a free bone would be if nothing swung
mat4 RestWorld(int bone) {
    mat4 below = mat4(1);
    int up = bone;
    for (; up >= _counts[2]; up = bones[up].parent) below = bones[up].rest * below;
    return FixedWorld(BraidOf(bone), up) * below;
}

// the first one; -1 for none
int ChildOf(int bone) {
    uint range = braids[BraidOf(bone)].freeRange;
    int end = _counts[2] + int(range >> 16) + int(range & 0xFFFFu);
    for (int i = bone + 1; i < end; i++) if (bones[i].parent == bone) return i;
    return -1;
}

// where a bone ends in its own space: at its first child, or as far on as it lies from its parent
vec3 RestTail(int bone) {
    int child = ChildOf(bone);
    return child >= 0 ? bones[child].rest[3].xyz : mat3(bones[bone].restInverse) * bones[bone].rest[3].xyz;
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
    mat4 world = FixedWorld(BraidOf(bone), up);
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
    mat4 m = braids[BraidOf(bone)].toMesh * world * bones[bone].bindpose;
    ivec2 at = ivec2(n % _counts[3], n / _counts[3]) * 2;
    imageStore(_boneMatrixTex, at, m[0]);
    imageStore(_boneMatrixTex, at + ivec2(1, 0), m[1]);
    imageStore(_boneMatrixTex, at + ivec2(0, 1), m[2]);
    imageStore(_boneMatrixTex, at + ivec2(1, 1), m[3]);
}

// The root has no tail, so its record follows the place from which the hair hangs: tail is where that is,
// before how far it has moved in this frame, velocity its smoothed speed, and length tells whether it has jumped.
void UpdateFixedBones() {
    if (Me() >= _counts[0]) return;
    int root = int(braids[Me()].fixedRange >> 16), count = int(braids[Me()].fixedRange & 0xFFFFu);
    for (int i = root; i < root + count; i++) Write(i, FixedWorld(Me(), i));

    vec3 pivot = HeadOf(_counts[2] + int(braids[Me()].freeRange >> 16)), way = pivot - bones[root].tail;
    bool jumped = bones[root].length < 0.0 || length(way) > 0.3 + Fastest * _deltaTime;
    bones[root].tail = pivot;
    bones[root].before = way;
    bones[root].length = jumped ? 0.0 : 1.0;
    if (jumped) bones[root].velocity = vec3(0);
    else if (!Halted()) bones[root].velocity += Push(root);
}

// Tails travel with the head, and their speed counts against its: so a sprint asks no more of them than a walk.
void UpdatePosition() {
    if (Free() >= _counts[1]) return;
    int i = Free(), root = RootOf(i);
    mat4 resting = RestWorld(i);
    vec3 restTail = RestTail(i);
    if (bones[root].length == 0.0) {
        // a player who is put elsewhere must not whip his hair
        bones[i].tail = (resting * vec4(restTail, 1)).xyz;
        bones[i].velocity = vec3(0);
    } else {
        bones[i].tail += bones[root].before;
    }
    if (!Halted() && bones[root].length > 0.0) {
        float stiffness = Stiffness * exp(-(distance(resting[3].xyz, bones[root].tail) + bones[i].length) / StiffMetres);
        vec3 pull = vec3(0, -9.81, 0) + normalize(mat3(resting) * restTail) * stiffness - bones[root].velocity * Wind;
        // the root has taken its share of the change already
        vec3 jolt = Push(root) / (1.0 - Smoothing());
        bones[i].velocity = bones[i].velocity * exp(-Damping * Step()) + pull * Step() - jolt * Inertia;
        bones[i].tail += bones[i].velocity * Step();
    }
    bones[i].before = bones[i].tail;
}

void ResolveConstraints() {
    if (Free() >= _counts[1]) return;
    int i = Free();
    vec3 head = HeadOf(i), along = bones[i].tail - head;
    bones[i].tail = head + (dot(along, along) < 1e-10 ? vec3(0, -1, 0) : normalize(along)) * bones[i].length;
}

void UpdateCollision() {
    if (Free() >= _counts[1]) return;
    int i = Free(), braid = BraidOf(i);
    for (int k = 0; k < min(braids[braid].ballCount, 6); k++) {
        vec4 ball = braids[braid].balls[k];
        vec3 away = bones[i].tail - ball.xyz;
        float far = length(away);
        if (far < ball.w && far > 1e-5) bones[i].tail = ball.xyz + away / far * ball.w;
    }
}

vec3 Correction(int bone) { return bones[bone].tail - bones[bone].before; }

void UpdateVelocity() {
    if (Free() >= _counts[1] || Halted()) return;
    int i = Free(), child = ChildOf(i);
    // only the lower end of a bone was moved to keep its length; the upper one feels that now, or the tip would flutter
    vec3 v = bones[i].velocity + (Correction(i) - (child < 0 ? vec3(0) : Correction(child) * Recoil)) / Step();
    bones[i].velocity = v * min(1.0, FastestSwing / max(length(v), 1e-5));
}

void BulidMatrics() {
    if (Me() >= _counts[0]) return;
    uint range = braids[Me()].freeRange;
    int first = _counts[2] + int(range >> 16), count = int(range & 0xFFFFu);
    for (int i = first; i < first + count; i++) Write(i, FreeWorld(i));
}
