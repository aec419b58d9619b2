layout(location = 0) in vec3 position;
layout(location = 5) in vec4 toX;
layout(location = 6) in vec4 toY;
layout(location = 7) in vec4 toZ;

uniform mat4 viewProjection;
uniform float time;

out vec3 worldPos;

void main()
{
    vec4 localPos = vec4(position, 1.0);
    worldPos = vec3(dot(toX, localPos), dot(toY, localPos), dot(toZ, localPos));
    worldPos.y += 0.10 * sin(worldPos.x * 0.45 + time * 1.1) + 0.08 * sin(-worldPos.z * 0.6 - time * 0.9 + worldPos.x * 0.2);
    gl_Position = vec4(worldPos, 1.0) * viewProjection;
}
