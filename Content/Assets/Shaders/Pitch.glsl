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
out vec2 grain;

void main() {
    vec4 p = _World * vec4(vertexPosition, 1);
    position = p.xyz;
    // blades stand upright and are not foreshortened like the ground: their noise is drawn out along the view
    grain = mat2(0.29, 0.045, -0.035, 0.14) * (abs(_View[0][2]) > abs(_View[2][2]) ? p.zx : p.xz);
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
in vec2 grain;

// How much of a pixel a line covers that lies so many metres away. None gets thinner than a pixel, or the far ones would break up.
float Chalk(float away, float pixel) { return clamp((max(0.06, 0.55 * pixel) - away) / pixel + 0.5, 0.0, 1.0) * min(1.0, 0.6 + 0.05 / pixel); }

// Lines across, lines along and round ones each have their own size of a pixel. Distances are true only close to a line, which is enough.
float Lines(vec2 p, vec2 pixel) {
    vec2 q = abs(p), end = _Size.xy - q;
    float across = min(q.x, abs(end.x)), along = abs(end.y);
    across = min(across, min(q.y < 20.2 ? abs(end.x - 16.5) : 9.0, q.y < 9.2 ? abs(end.x - 5.5) : 9.0));
    along = min(along, min(end.x < 16.5 ? abs(q.y - 20.16) : 9.0, end.x < 5.5 ? abs(q.y - 9.16) : 9.0));
    float straight = max(Chalk(across, pixel.x) * step(-0.06, end.y), Chalk(along, pixel.y) * step(-0.06, end.x));

    // only one circle or spot can be near
    bool corner = end.x + end.y < 3.0;
    vec2 from = corner ? end : q.x < 20.0 ? q : vec2(end.x - 11.0, q.y);
    float far = length(from) + 0.0001, ring = corner ? (min(end.x, end.y) > 0.0 ? abs(far - 1.0) : 9.0) : end.x > 16.5 ? abs(far - 9.15) : 9.0;
    float round_ = Chalk(corner ? ring : min(ring, max(far - 0.07, 0.0)), dot(abs(from), pixel) / far + 0.002);
    return max(straight, round_);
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
    // the patches fray the line at which a driver changes to the next smaller copy
    vec2 near = texture(_MainTex, grain, fract(patches.x * 40.0) - 1.1).rg;
    grass *= (0.69 + 0.62 * patches.x) * (0.89 + 0.22 * near.r) * (0.45 + 1.1 * near.g);
    grass *= 1.0 + vec3(0.35, 0.12, -0.2) * patches.y * 0.25;
    // single blades stand out before a close camera
    grass *= 1.0 + (near.g - 0.5) * clamp(1.0 - pixel * 60.0, 0.0, 0.5);

    // trodden before the goals
    vec2 goal = (q - vec2(_Size.x - 1.8, 0)) / vec2(2.4, 4.2);
    float worn = clamp((near.r + patches.x) * 2.0 - 1.25 - dot(goal, goal), 0.0, 1.0);
    grass = mix(grass, vec3(0.16, 0.185, 0.06) * (0.4 + 1.2 * near.g), worn * 0.45);
#ifdef DIRT
    vec4 dirt = texture(_Dirt, p / (_Size.xy * 2.0) * _Dirt_ST.xy);
    // field and goals are swept, or ball, posts and white shirts would be lost there
    vec2 out_ = q - _Size.xy - vec2(clamp(7.0 - q.y, 0.0, 2.6), 0);
    float swept = clamp(0.4 - max(out_.x, out_.y) * 0.7 + patches.x, 0.0, 1.0);
    float thin = (dirt.a * 0.3 + patches.x * 0.5 + near.g * 0.4 - 0.46) * (0.8 + 0.15 * mown);
    grass = mix(grass, ToLight(dirt.rgb), mix(dirt.a, max(thin, 0.04), swept) * _UseDirt);
#endif

    float line = Lines(p, size * 1.1 + 0.002) * _Lines;
    vec3 ground = mix(grass, _LineColor.rgb * (0.85 + 0.25 * near.r), line * 0.92);
#ifdef WET
    ground *= 1.0 - vec3(0.25, 0.1, 0.2) * _Wet;
#endif
    // the middle lies in the best light
    vec3 lit = ground * (light + sun * Sunlit(position, _Roof)) * (1.22 - 0.00006 * dot(p, p)) * Lens();
#ifdef WET
    // where one looks along it, wet grass mirrors sky, lamps and stands
    vec3 eye = _Eye.xyz - position;
    float flat_ = 1.0 - eye.y * inversesqrt(dot(eye, eye)), sky = Opening(position, vec3(-eye.x, eye.y, -eye.z), _Roof, 45.0);
    vec3 mirror = mix(vec3(0.13, 0.10, 0.11), vec3(0.42, 0.50, 0.58), sky) + vec3(0.9, 1.05, 1.2) * sky * (1.0 - sky);
    lit = mix(lit, mirror, _Wet * flat_ * flat_ * (0.04 + 0.36 * near.g * near.r + 0.1 * patches.x * patches.x));
#endif
    result = vec4(Fogged(sqrt(lit / (1.0 + lit * 0.22)), position), 1);
}
#endif
