in vec3 vertexPosition;
uniform mat4 mvp, matModel;
uniform vec3 cameraPosition;
uniform vec2 spriteSize;
out vec2 place; // metres from the middle

void main()
{
    place = vertexPosition.xz * spriteSize * 0.5;
    gl_Position = mvp * vec4(vertexPosition, 1.0);
    // A mark on the floor must win against the floor, so it is tested as if it were a little nearer.
    float distance = length((matModel * vec4(vertexPosition, 1.0)).xyz - cameraPosition);
    gl_Position.z -= 0.04 * gl_Position.w / (distance * distance);
}
