in vec4 awayGloss, colour;
out vec4 result;
#ifdef SCENERY
const vec4 coatLine = vec4(0.0);
#else
uniform vec4 coatLine; // another colour, if alpha is 1
#endif

void main()
{
    vec3 ink = mix(linear(vec3(0.165, 0.114, 0.141)), linear(colour.rgb) * 0.16, 0.6);
    ink = mix(ink, linear(coatLine.rgb), coatLine.a);
    result = vec4(graded(hazed(ink, awayGloss.xyz, 0.3)), 1.0);
}
