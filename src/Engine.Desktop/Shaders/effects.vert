in vec3 vertexPosition;
in vec2 vertexTexCoord;
in vec4 vertexColor;     // premultiplied; without alpha it only adds light
uniform mat4 toPicture;
uniform vec3 cameraPosition;
uniform vec2 haze;
out vec3 placeHaze;
out vec4 colour;

void main()
{
    float distance = length(vertexPosition - cameraPosition);
    placeHaze = vec3(vertexTexCoord, (1.0 - exp(-max(distance - haze.x, 0.0) * haze.y)) * 0.6);
    colour = vertexColor;
    gl_Position = toPicture * vec4(vertexPosition, 1.0);
}
