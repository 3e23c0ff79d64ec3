out vec4 result;
uniform vec4 colDiffuse;

void main()
{
    result = vec4(colDiffuse.rgb, 1.0);
}
