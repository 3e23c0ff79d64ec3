in vec3 placeHaze;
in vec4 colour;
out vec4 result;
uniform sampler2D texture0;

void main()
{
    result = texture(texture0, placeHaze.xy) * colour;
    result.rgb = mix(result.rgb, horizonAhead * result.a, placeHaze.z);
}
