in vec4 awayGloss, normalGlow, colour, localSunwards, shadowFacing;
out vec4 result;

uniform vec3 sunLight, shadeFromAbove, shadeFromBelow, lampLight;
uniform vec3 lampAway;      // from the camera
uniform vec2 shadowTexel;
uniform sampler2D texture0;  // brush strokes
uniform sampler2D shadowMap;
#ifdef SCENERY
const vec4 colDiffuse = vec4(1.0), coatGlow = vec4(0.0);
const float clearness = 0.0;
#else
uniform vec4 colDiffuse;     // tint; the lower its alpha, the more the thing glows from a hit
uniform vec4 coatGlow;       // light on the edges, and how narrow it is
uniform float clearness;
#endif

// Figures are painted with finer strokes than walls, the sky shows more on their edges, and the haze hardly hides them.
#ifdef BONES
const float strokeSize = 1.6, strokeStrength = 0.15, rimStrength = 0.94, haziness = 0.3;
#else
const float strokeSize = 0.22, strokeStrength = 0.42, rimStrength = 0.55, haziness = 1.0;
#endif

float lit(vec2 place, float depth) { return step(depth, texture(shadowMap, place).r); }

float sunReaches(vec3 p)
{
    if (any(lessThan(p, vec3(0.0))) || any(greaterThan(p, vec3(1.0))))
        return 1.0;
    float depth = p.z - 0.0006;
    vec2 inTexels = p.xy / shadowTexel - 0.5, part = fract(inTexels), corner = (floor(inTexels) + 0.5) * shadowTexel;
#if QUALITY == 2
    float near[16];
    for (int y = 0; y < 4; y++)
        for (int x = 0; x < 4; x++)
            near[y * 4 + x] = lit(corner + vec2(x - 1, y - 1) * shadowTexel, depth);
    float sum = 0.0;
    for (int y = 0; y < 3; y++)
        for (int x = 0; x < 3; x++)
            sum += mix(mix(near[y * 4 + x], near[y * 4 + x + 1], part.x), mix(near[y * 4 + x + 4], near[y * 4 + x + 5], part.x), part.y);
    return sum / 9.0;
#else
    vec2 right = vec2(shadowTexel.x, 0.0), up = vec2(0.0, shadowTexel.y);
    return mix(mix(lit(corner, depth), lit(corner + right, depth), part.x), mix(lit(corner + up, depth), lit(corner + right + up, depth), part.x), part.y);
#endif
}

void main()
{
    vec3 away = awayGloss.xyz, local = localSunwards.xyz;
    float blunt = 1.0 / length(normalGlow.xyz); // between the corners of a triangle normals are too short
    vec3 normal = normalGlow.xyz * blunt;
    float gloss = awayGloss.w, glow = normalGlow.w, openness = colour.a;
    vec3 paint = linear(colour.rgb * colDiffuse.rgb);

    vec3 side = abs(normal);
    vec2 strokes = texture(texture0, (side.x > side.y && side.x > side.z ? local.zy : side.y > side.z ? local.xz : local.xy) * strokeSize).rg;
    paint *= 1.0 + strokeStrength * (strokes.r - 0.5);
#if QUALITY > 0
    // Worn edges: where the surface bends sharply, the paint is lighter.
    float bend = length(fwidth(normal)) / max(length(fwidth(away)), 1e-5);
    paint = mix(paint, paint * 1.55 + 0.03, smoothstep(4.0, 40.0, bend) * 0.3 * (0.6 + 0.8 * strokes.g));
#endif

    float towardsLight = shadowFacing.w * blunt, facing = smoothstep(-0.04, 0.62, towardsLight);
    float sun = facing > 0.0 ? sunReaches(shadowFacing.xyz) : 0.0;
    vec3 light = paint * (sunLight * facing * sun * mix(1.0, openness, 0.35) + mix(shadeFromBelow, shadeFromAbove, normal.y * 0.5 + 0.5) * openness);

    if (lampLight != vec3(0.0))
    {
        vec3 toLamp = lampAway - away;
        light += paint * lampLight / (1.0 + dot(toLamp, toLamp)) * (0.35 + 0.65 * max(dot(normal, normalize(toLamp)), 0.0));
    }
#if QUALITY > 0
    // Warm colour where light turns into shade, and a blue rim from the sky.
    light += paint * vec3(0.50, 0.13, 0.02) * 4.0 * facing * (1.0 - facing) * sun * openness * 0.55;
    float nearness = 1.0 / length(away), towardsCamera = -dot(normal, away) * nearness, edge = 1.0 - max(towardsCamera, 0.0);
    light += vec3(0.55, 0.75, 1.0) * edge * edge * edge * (0.25 + 0.75 * clamp(normal.y * 0.6 + 0.5, 0.0, 1.0)) * rimStrength * openness * (0.25 + paint);
    if (gloss * sun > 0.0)
    {
        // How much the surface faces the middle between camera and sun.
        float middle = (towardsCamera + towardsLight) * inversesqrt(max(2.0 - 2.0 * localSunwards.w * nearness, 1e-6));
        float mirrored = pow(max(middle, 0.0), 10.0 + 60.0 * gloss);
        light += sunLight * mirrored * gloss * 0.75 * sun * (0.4 + 0.6 * strokes.r);
    }
#endif
    light = mix(light, paint * 3.2 + 0.06, glow);
    light = mix(light, vec3(3.0, 1.5, 0.55), 1.0 - colDiffuse.a);
    if (coatGlow.w > 0.0)
        light += coatGlow.rgb * pow(max(1.0 - abs(dot(normal, normalize(away))), 0.0), coatGlow.w);
    result = vec4(graded(hazed(light, away, haziness * (1.0 - glow * 0.6))), 1.0 - clearness);
}
