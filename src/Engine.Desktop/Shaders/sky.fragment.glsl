// Haze at the horizon, blue above it, and a few slow clouds.
#include "light.glsl"

in vec3 direction;
out vec4 result;

uniform sampler2D noise;
uniform float time;

void main()
{
    vec3 view = normalize(direction);
    float height = max(view.y, 0.0);
    vec3 color = mix(haze, vec3(0.10, 0.48, 1.05), smoothstep(0.0, 0.75, sqrt(height)));
    vec2 at = view.xz / (height + 0.18) * 0.15 + vec2(time * 0.0008, 0.0);
    float shape = texture(noise, at).g * 0.6 + texture(noise, at * 2.7 + 0.3).g * 0.28 + texture(noise, at * 7.1 + 0.6).g * 0.12;
    float cloud = smoothstep(0.555, 0.625, shape) * smoothstep(0.04, 0.14, height);
    vec3 cloudColor = mix(vec3(1.35, 1.65, 1.95), vec3(2.3, 2.25, 2.2), smoothstep(0.60, 0.68, shape));
    color = mix(color, cloudColor, cloud * 0.9);
    color += sun * (0.25 * pow(max(dot(view, sunDirection), 0.0), 24.0));
    result = vec4(toneMap(color), 1.0);
}
