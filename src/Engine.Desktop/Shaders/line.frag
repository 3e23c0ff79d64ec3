in vec4 placeGloss, normalGlow, colour;
out vec4 result;

void main()
{
    vec3 ink = mix(linear(vec3(0.165, 0.114, 0.141)), linear(colour.rgb) * 0.16, 0.6);
    result = vec4(graded(hazed(ink, placeGloss.xyz, 1.0)), 1.0);
}
