in vec2 place;
uniform sampler2D texture0;

void main() { gl_FragDepth = texture(texture0, place).r; }
