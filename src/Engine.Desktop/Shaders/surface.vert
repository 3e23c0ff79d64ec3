in vec3 vertexPosition, vertexNormal;
in vec2 vertexTexCoord; // gloss, glow
in vec4 vertexColor;    // alpha is how much daylight reaches the corner

#ifdef BONES
in vec4 vertexBoneIds, vertexBoneWeights;
uniform mat4 boneMatrices[BONES];
#endif

uniform mat4 mvp, matModel, matNormal;
uniform mat4 toShadow;      // to the shadow map, which runs from 0 to 1
uniform float texelWidth;   // metres
uniform vec3 cameraPosition, towardsSun;
uniform float lineWidth, lineDepth;

// What changes evenly over a triangle is worked out here, because software renderers take long to hand uniforms to each pixel.
out vec4 awayGloss;      // from the camera to the place
out vec4 normalGlow, colour;
out vec4 localSunwards;  // how far the place lies towards the sun as seen from the camera
out vec4 shadowFacing;   // the place in the shadow map, and how much the surface faces the sun

void main()
{
    vec3 position = vertexPosition, ownNormal = vertexNormal;
#ifdef BONES
    mat4 bone = boneMatrices[int(vertexBoneIds.x)] * vertexBoneWeights.x + boneMatrices[int(vertexBoneIds.y)] * vertexBoneWeights.y;
    position = (bone * vec4(position, 1.0)).xyz;
    ownNormal = mat3(bone) * ownNormal;
#endif
    vec3 normal = normalize(mat3(matNormal) * ownNormal);
    gl_Position = mvp * vec4(position, 1.0);
#ifdef LINE
    // The dark line is the thing itself, blown up a little and seen from behind. It keeps its width on the screen.
    vec3 outwards = normalize(ownNormal) * clamp(gl_Position.w * lineWidth, 0.0015, 0.05);
    gl_Position = mvp * vec4(position + outwards, 1.0);
    gl_Position.z += lineDepth / gl_Position.w;
#endif
    vec3 place = (matModel * vec4(position, 1.0)).xyz, away = place - cameraPosition;
    awayGloss = vec4(away, vertexTexCoord.x);
    normalGlow = vec4(normal, vertexTexCoord.y);
    colour = vertexColor;
    localSunwards = vec4(vertexPosition, dot(away, towardsSun));
    // A wall that the sun only grazes lies in its own shadow wherever a texel reaches round a corner. So the flatter the light and the
    // larger the texels, the farther from the wall the map is asked.
    float facing = dot(normal, towardsSun), off = max(0.035, 5.5 * texelWidth * (1.0 - facing * facing));
    shadowFacing = vec4((toShadow * vec4(place + normal * off, 1.0)).xyz, facing);
}
