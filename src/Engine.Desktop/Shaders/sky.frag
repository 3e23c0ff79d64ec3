in vec3 farPoint;
out vec4 result;

void main()
{
    vec3 direction = normalize(farPoint - cameraPosition);
    float height = max(direction.y, 0.0);
    vec3 light = mix(horizonTowards(direction), linear(middle), smoothstep(0.0, 0.22, height));
    light = mix(light, linear(zenith), smoothstep(0.12, 0.62, height));
    float glare = max(dot(direction, normalize(vec3(0.35, 0.10, 1.0))), 0.0);
    light += vec3(1.0, 0.62, 0.28) * (pow(glare, 24.0) * 0.30 + pow(glare, 220.0) * 0.25);
    result = vec4(graded(light), 1.0);
}
