//! name Hv/Pitch queue 2000
// Grass with all its lines. The texture holds noise: red = clouds from large to small, green = blades.
uniform sampler2D _MainTex;
uniform sampler2D _Dirt;            // snow or mud; alpha covers the grass
uniform vec4 _Dirt_ST = vec4(1, 1, 0, 0);
uniform vec4 _Size = vec4(55, 36, 0, 0);      // half length and half width in metres
uniform vec4 _Light = vec4(0.097, 0.216, 0.038, 1);
uniform vec4 _Dark = vec4(0.062, 0.158, 0.027, 1);
uniform vec4 _Stripes = vec4(5.25, 0, 0, 0);  // width of the mown stripes along and across, 0 for none
uniform float _Rings = 0;                      // width of rings round the centre, 0 for none
uniform float _Lines = 1;
uniform float _UseDirt = 0;

#ifdef VERTEX
out vec3 position;

void main() {
    vec4 p = _World * vec4(vertexPosition, 1);
    position = p.xyz;
    gl_Position = _ViewProjection * p;
}
#endif

#ifdef FRAGMENT
in vec3 position;

float Box(vec2 p, vec2 half_) {
    vec2 d = abs(p) - half_;
    return abs(length(max(d, 0.0)) + min(max(d.x, d.y), 0.0));
}

// distance to the middle of the nearest line
float LineDistance(vec2 p) {
    vec2 q = abs(p), size = _Size.xy;
    float d = Box(p, size);
    if (q.y < size.y) d = min(d, q.x);
    d = min(d, abs(length(p) - 9.15));
    d = min(d, Box(q - vec2(size.x - 8.25, 0), vec2(8.25, 20.16)));
    d = min(d, Box(q - vec2(size.x - 2.75, 0), vec2(2.75, 9.16)));
    vec2 spot = q - vec2(size.x - 11.0, 0);
    if (q.x < size.x - 16.5) d = min(d, abs(length(spot) - 9.15));
    if (q.x < size.x && q.y < size.y) d = min(d, abs(length(q - size) - 1.0));
    return min(d, max(min(length(p), length(spot)) - 0.06, 0.0));
}

// from -1 to 1, soft at the seams
float Stripe(float x, float width) {
    if (width <= 0.0) return 0.0;
    return clamp(sin(x * 3.14159265 / width) / (fwidth(x) * 0.6 + 0.035), -1.0, 1.0);
}

void main() {
    vec2 p = position.xz, q = abs(p);
    float pixel = max(length(fwidth(p)) * 0.7, 0.004);

    float inside = step(q.x, _Size.x + 2.5) * step(q.y, _Size.y + 2.5);
    float along = Stripe(p.x, _Stripes.x), across = Stripe(p.y, _Stripes.y), rings = Stripe(length(p), _Rings);
    float mown = along + across * (1.0 - 0.5 * abs(along)) + rings;
    vec3 grass = mix(_Dark.rgb, _Light.rgb, 0.5 + 0.5 * clamp(mown, -1.0, 1.0) * inside);

    float large = texture(_MainTex, p * 0.021).r, middle = texture(_MainTex, p * 0.13 + 0.3).r;
    // turned against each other, the small patterns never repeat in rows
    vec2 near = texture(_MainTex, mat2(0.49, 0.31, -0.27, 0.43) * p).rg;
    float blades = texture(_MainTex, mat2(0.6, -1.2, 1.3, 0.8) * p).g;
    grass *= (0.80 + 0.40 * large) * (0.82 + 0.36 * middle) * (0.80 + 0.40 * near.r) * (0.64 + 0.72 * near.g) * (0.70 + 0.60 * blades);
    grass = mix(grass, grass * vec3(1.35, 1.12, 0.8), smoothstep(0.55, 0.8, middle) * 0.25);

    // trodden before the goals
    float worn = exp(-dot((q - vec2(_Size.x - 2.0, 0)) / vec2(2.5, 5), (q - vec2(_Size.x - 2.0, 0)) / vec2(2.5, 5))) * 0.35;
    grass = mix(grass, vec3(0.20, 0.19, 0.08), worn * (0.4 + near.r));
    if (_UseDirt > 0.0) {
        vec4 dirt = texture(_Dirt, p / (_Size.xy * 2.0) * _Dirt_ST.xy);
        grass = mix(grass, ToLight(dirt.rgb), dirt.a * _UseDirt);
    }

    float line = clamp((0.06 - LineDistance(p)) / pixel + 0.5, 0.0, 1.0) * min(1.0, 0.14 / pixel + 0.25) * _Lines;
    vec3 ground = mix(grass, vec3(0.78, 0.82, 0.78) * (0.85 + 0.25 * near.r), line * 0.92);

    vec3 light = AmbientLight(vec3(0, 1, 0));
    for (int i = 0; i < 4; i++) light += _LightColors[i].rgb * max(_LightDirs[i].y, 0.0);
    float pool = 1.06 - 0.30 * smoothstep(20.0, 75.0, length(p * vec2(0.8, 1)));
    result = vec4(Fogged(ToPicture(ground * light * pool * 1.15), position), 1);
}
#endif
