in vec2 fragTexCoord;
out vec4 result;
uniform sampler2D texture0;

float brightness(vec3 colour) { return dot(colour, vec3(0.299, 0.587, 0.114)); }
vec3 at(vec2 offset) { return texture(texture0, fragTexCoord + offset).rgb; }

#ifdef SAME_SIZE
vec3 beside(int x, int y) { return texelFetch(texture0, clamp(ivec2(gl_FragCoord.xy) + ivec2(x, y), ivec2(0), textureSize(texture0, 0) - 1), 0).rgb; }
#else
vec3 beside(int x, int y) { return at(vec2(x, y) / vec2(textureSize(texture0, 0))); }
#endif

// Smooths stair steps: finds out which way an edge runs and blends along it.
void main()
{
    vec3 middle = beside(0, 0);
#ifndef MUCH_LARGER
    vec2 texel = 1.0 / vec2(textureSize(texture0, 0));
    float a = brightness(beside(-1, -1)), b = brightness(beside(1, -1)), c = brightness(beside(-1, 1)), d = brightness(beside(1, 1)), own = brightness(middle);
    float darkest = min(own, min(min(a, b), min(c, d))), brightest = max(own, max(max(a, b), max(c, d)));
    if (brightest - darkest > max(0.04, brightest * 0.11))
    {
        vec2 along = vec2(c + d - a - b, a + c - b - d);
        float least = max((a + b + c + d) * 0.03125, 0.0078);
        along = clamp(along / (min(abs(along.x), abs(along.y)) + least), -6.0, 6.0) * texel;
        vec3 near = 0.5 * (at(along * (1.0 / 3.0 - 0.5)) + at(along * (2.0 / 3.0 - 0.5)));
        vec3 wide = near * 0.5 + 0.25 * (at(along * -0.5) + at(along * 0.5));
        middle = brightness(wide) < darkest || brightness(wide) > brightest ? near : wide;
    }
#endif
    result = vec4(middle, 1.0);
}
