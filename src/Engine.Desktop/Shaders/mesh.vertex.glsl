// Transforms an instanced mesh. Used for the colour pass, the shadow map and the height map.
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 color;
layout(location = 3) in vec2 swayAndEmission;
layout(location = 4) in vec2 texCoord;
layout(location = 5) in vec4 toX;
layout(location = 6) in vec4 toY;
layout(location = 7) in vec4 toZ;
layout(location = 8) in vec4 tint;
layout(location = 9) in vec4 blend;

uniform mat4 viewProjection;
uniform float time;

out vec3 worldPos;
#ifndef SHAPE_ONLY
out vec3 worldNormal;
out vec4 vertexColor;
out float emission;
out vec2 uv;
#endif

void main()
{
    vec4 localPos = vec4(position, 1.0);
    worldPos = vec3(dot(toX, localPos), dot(toY, localPos), dot(toZ, localPos));
    vec2 wind = vec2(sin(time * 1.4 + worldPos.x * 0.35 - worldPos.z * 0.2), cos(time * 1.1 - worldPos.z * 0.4));
    worldPos.xz += swayAndEmission.x * 1.6 * wind;
    gl_Position = vec4(worldPos, 1.0) * viewProjection;
#ifndef SHAPE_ONLY
    worldNormal = vec3(dot(toX.xyz, normal), dot(toY.xyz, normal), dot(toZ.xyz, normal));
    vertexColor = vec4(mix(color.rgb * tint.rgb, blend.rgb, blend.a), color.a * tint.a);
    emission = swayAndEmission.y;
    uv = texCoord;
#endif
}
