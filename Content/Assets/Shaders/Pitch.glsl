//! name Hv/Pitch queue 2000 keywords DIRT WET
// Grass with all its lines. The texture holds noise: red = small clouds, green = blades, blue = patches of the whole pitch, alpha = where they are dry.
uniform sampler2D _MainTex;
uniform sampler2D _Dirt;            // snow or mud; alpha covers the grass
uniform vec4 _Dirt_ST = vec4(1, 1, 0, 0);
uniform vec4 _Size = vec4(55, 36, 0, 0);      // half length and half width in metres
uniform vec4 _Light = vec4(0.078, 0.182, 0.034, 1);
uniform vec4 _Dark = vec4(0.046, 0.124, 0.023, 1);
uniform vec4 _Stripes = vec4(5.25, 0, 0, 0);  // width of the mown stripes along and across, 0 for none
uniform float _Rings = 0;                      // width of rings round the centre, 0 for none
uniform float _Lines = 1;
uniform vec4 _LineColor = vec4(0.62, 0.65, 0.62, 1);
uniform float _UseDirt = 1;
uniform vec4 _Roof;      // see Opening
uniform float _Wet = 0;  // 1 after long rain

// Every pixel of most pictures passes here: no roots, sines or powers where a product will do,
// and what not every pitch has is left out by keywords, since some drivers calculate both sides of a condition.

#ifdef VERTEX
out vec3 position;
out vec3 light;
out vec3 sun;

void main() {
    vec4 p = _World * vec4(vertexPosition, 1);
    position = p.xyz;
    light = _Ambient.rgb * vec3(1.0, 1.16, 1.44);
    sun = _LightColors[0].rgb * max(_LightDirs[0].y, 0.0);
    for (int i = 1; i < 4; i++) light += _LightColors[i].rgb * max(_LightDirs[i].y, 0.0);
    gl_Position = _ViewProjection * p;
}
#endif

#ifdef FRAGMENT
in vec3 position;
in vec3 light;
in vec3 sun;

// Distances from lines; true only close to them, which is enough.
float Box(vec2 p, vec2 half_) {
    vec2 d = abs(p) - half_;
    return abs(max(d.x, d.y));
}

float Circle(vec2 p, float radius) { return abs(dot(p, p) - radius * radius) / (2.0 * radius); }
float Spot(vec2 p) { return max(dot(p, p) - 0.0121, 0.0) / 0.22 + 0.03; }

float LineDistance(vec2 p) {
    vec2 q = abs(p), size = _Size.xy, spot = q - vec2(size.x - 11.0, 0);
    bool inside = q.x < size.x && q.y < size.y;
    float d = min(Box(p, size), Circle(p, 9.15));
    d = min(d, min(Box(q - vec2(size.x - 8.25, 0), vec2(8.25, 20.16)), Box(q - vec2(size.x - 2.75, 0), vec2(2.75, 9.16))));
    d = min(d, min(Spot(p), Spot(spot)));
    d = min(d, inside ? min(q.x, Circle(q - size, 1.0)) : 9.0);
    return min(d, q.x < size.x - 16.5 ? Circle(spot, 9.15) : 9.0);
}

// from -1 to 1, soft at the seams
float Stripe(float x, float width, float pixel) {
    if (width <= 0.0) return 0.0;
    float wave = 1.0 - 4.0 * abs(fract(x / (2.0 * width) + 0.25) - 0.5);
    return clamp(wave * width / (pixel * 2.0 + 0.12), -1.0, 1.0);
}

void main() {
    vec2 p = position.xz, q = abs(p), size = fwidth(p);
    float pixel = max(max(size.x, size.y) * 0.8, 0.004);

    float inside = step(q.x, _Size.x + 2.5) * step(q.y, _Size.y + 2.5);
    float along = Stripe(p.x, _Stripes.x, size.x), across = Stripe(p.y, _Stripes.y, size.y);
    float mown = along + across * (1.0 - 0.5 * abs(along));
    if (_Rings > 0.0) mown = Stripe(length(p), _Rings, pixel);
    vec3 grass = mix(_Dark.rgb, _Light.rgb, 0.5 + 0.5 * clamp(mown, -1.0, 1.0) * inside);

    // two looks into the texture are a third of the picture's cost: no more of them
    vec2 patches = texture(_MainTex, p * 0.021).ba;
    vec2 near = texture(_MainTex, mat2(0.49, 0.31, -0.27, 0.43) * p, -0.5).rg;
    grass *= (0.5 + patches.x) * (0.78 + 0.44 * near.r) * (0.55 + 0.9 * near.g);
    grass *= 1.0 + vec3(0.35, 0.12, -0.2) * patches.y * 0.25;
    // single blades stand out before a close camera
    grass *= 1.0 + (near.g - 0.5) * clamp(2.2 - pixel * 130.0, 0.0, 1.6);

    // trodden before the goals
    vec2 goal = (q - vec2(_Size.x - 2.0, 0)) / vec2(4, 7.5);
    float worn = clamp((near.r + patches.x) * 0.9 - dot(goal, goal), 0.0, 1.0);
    grass = mix(grass, vec3(0.13, 0.125, 0.045) * (0.6 + 0.8 * near.g), worn * 0.4);
#ifdef DIRT
    vec4 dirt = texture(_Dirt, p / (_Size.xy * 2.0) * _Dirt_ST.xy);
    grass = mix(grass, ToLight(dirt.rgb), dirt.a * _UseDirt);
#endif

    float line = clamp((0.06 - LineDistance(p)) / pixel + 0.5, 0.0, 1.0) * min(1.0, 0.14 / pixel + 0.35) * _Lines;
    vec3 ground = mix(grass, _LineColor.rgb * (0.85 + 0.25 * near.r), line * 0.92);
#ifdef WET
    ground *= 1.0 - 0.3 * _Wet;
#endif
    // the middle lies in the best light
    vec3 lit = ground * (light + sun * Sunlit(position, _Roof)) * (1.22 - 0.00006 * dot(p, p)) * Lens();
#ifdef WET
    // where one looks along it, wet grass mirrors sky, lamps and stands
    vec3 eye = _Eye.xyz - position;
    float flat_ = 1.0 - eye.y * inversesqrt(dot(eye, eye)), sky = Opening(position, vec3(-eye.x, eye.y, -eye.z), _Roof, 45.0);
    vec3 mirror = mix(vec3(0.13, 0.10, 0.11), vec3(0.42, 0.50, 0.58), sky) + vec3(0.9, 1.05, 1.2) * sky * (1.0 - sky);
    lit = mix(lit, mirror, _Wet * flat_ * flat_ * (0.14 + 0.36 * near.g * near.r + 0.2 * patches.x * patches.x));
#endif
    result = vec4(Fogged(sqrt(lit / (1.0 + lit * 0.22)), position), 1);
}
#endif
