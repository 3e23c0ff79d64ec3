in vec2 fragTexCoord;
in vec4 fragColor;
out vec4 result;
uniform sampler2D texture0;

void main() { result = texture(texture0, fragTexCoord) * fragColor; }
