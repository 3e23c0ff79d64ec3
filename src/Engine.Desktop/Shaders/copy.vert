in vec3 vertexPosition;
out vec2 place;

void main()
{
    place = vertexPosition.xz * 0.5 + 0.5;
    gl_Position = vec4(vertexPosition.xz, 0.0, 1.0);
}
