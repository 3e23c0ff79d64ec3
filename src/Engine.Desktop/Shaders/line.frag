in vec4 placeGloss, normalGlow, colour;
out vec4 result;
uniform vec4 coatLine; // another colour, if alpha is 1

void main()
{
    vec3 ink = mix(linear(vec3(0.165, 0.114, 0.141)), linear(colour.rgb) * 0.16, 0.6);
    ink = mix(ink, linear(coatLine.rgb), coatLine.a);
    result = vec4(graded(hazed(ink, placeGloss.xyz, 0.3)), 1.0);
}
