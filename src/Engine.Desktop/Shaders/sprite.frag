in vec2 place;
out vec4 result;
uniform vec2 spriteSize;
uniform vec3 edge;       // block instead of disc, width of the line, softness
uniform vec4 colDiffuse;

void main()
{
    vec2 extent = spriteSize * 0.5;
    // Metres to the edge, negative inside.
    float radius = min(extent.x, extent.y) * 0.5;
    vec2 beyond = abs(place) - extent + radius;
    float block = length(max(beyond, 0.0)) + min(max(beyond.x, beyond.y), 0.0) - radius;
    float disc = (length(place / extent) - 1.0) * min(extent.x, extent.y);
    float distance = edge.x > 0.5 ? block : disc;

    float pixel = fwidth(distance);
    float inside = smoothstep(0.0, max(edge.z, pixel), -distance);
    if (edge.y > 0.0)
        inside *= smoothstep(0.0, max(edge.z, pixel), distance + edge.y + max(edge.z, pixel));
    result = vec4(colDiffuse.rgb, colDiffuse.a * inside);
}
