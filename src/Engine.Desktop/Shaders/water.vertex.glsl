layout(location = 0) in vec3 position;
layout(location = 5) in vec4 toX;
layout(location = 6) in vec4 toY;
layout(location = 7) in vec4 toZ;

uniform mat4 viewProjection;
uniform float time;

out vec3 place;

void main()
{
    vec4 inMesh = vec4(position, 1.0);
    place = vec3(dot(toX, inMesh), dot(toY, inMesh), dot(toZ, inMesh));
    place.y += 0.10 * sin(place.x * 0.45 + time * 1.1) + 0.08 * sin(-place.z * 0.6 - time * 0.9 + place.x * 0.2);
    gl_Position = vec4(place, 1.0) * viewProjection;
}
