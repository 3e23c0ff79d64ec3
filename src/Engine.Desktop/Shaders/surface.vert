in vec3 vertexPosition, vertexNormal;
in vec2 vertexTexCoord; // gloss, glow
in vec4 vertexColor;    // alpha is how much daylight reaches the corner

#ifdef BONES
in vec4 vertexBoneIds, vertexBoneWeights;
uniform mat4 boneMatrices[BONES];
#endif

uniform mat4 mvp, matModel, matNormal;
uniform float lineWidth, lineDepth;

out vec4 placeGloss, normalGlow, colour;
out vec3 local;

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
    placeGloss = vec4((matModel * vec4(position, 1.0)).xyz, vertexTexCoord.x);
    normalGlow = vec4(normal, vertexTexCoord.y);
    colour = vertexColor;
    local = vertexPosition;
}
