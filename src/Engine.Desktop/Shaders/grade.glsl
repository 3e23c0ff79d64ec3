// What all shaders share: the colours of the sky, haze, and the last step from light to the screen.
uniform vec3 cameraPosition, zenith, middle, horizon, horizonAhead;
uniform vec2 haze;        // start, density
uniform vec2 pictureSize;

vec3 linear(vec3 colour) { return colour * colour; }

vec3 horizonTowards(vec3 direction)
{
    float ahead = max(dot(normalize(vec3(direction.x, 0.0, direction.z)), normalize(vec3(0.35, 0.0, 1.0))), 0.0);
    return linear(mix(horizon, horizonAhead, ahead * ahead)) * 1.05;
}

// The light of a place as it looks through the haze. "away" leads there from the camera.
vec3 hazed(vec3 light, vec3 away, float clearness)
{
    float distance = length(away);
    if (distance <= haze.x)
        return light;
    float thickness = (1.0 - exp((haze.x - distance) * haze.y)) * 0.8 * clearness;
    thickness *= mix(1.0, 0.75, clamp((cameraPosition.y + away.y) * 0.06, 0.0, 1.0));
    return mix(light, horizonTowards(away / distance), thickness);
}

// A soft shoulder, more colour, gentle contrast, violet in the darks, darker picture corners.
vec3 graded(vec3 light)
{
    vec3 c = sqrt(1.0 - exp(-max(light, 0.0) * 1.25));
    float grey = dot(c, vec3(0.3, 0.59, 0.11));
    c = clamp(mix(vec3(grey), c, 1.14), 0.0, 1.0);
    c = mix(c, c * c * (3.0 - 2.0 * c), 0.38);
    c += (1.0 - grey) * (1.0 - grey) * vec3(0.012, 0.004, 0.030);
    vec2 fromMiddle = gl_FragCoord.xy / pictureSize - 0.5;
    float corner = 0.28 * smoothstep(0.16, 0.66, dot(fromMiddle, fromMiddle) * 1.6);
    return c * (1.0 - corner * vec3(1.0, 0.94, 0.78));
}
