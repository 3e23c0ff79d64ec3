in vec3 vertexPosition;
uniform mat4 toWorld;
out vec3 farPoint;

void main()
{
    vec4 point = toWorld * vec4(vertexPosition.xz, 1.0, 1.0);
    farPoint = point.xyz / point.w;
    gl_Position = vec4(vertexPosition.xz, 0.99999, 1.0);
}
