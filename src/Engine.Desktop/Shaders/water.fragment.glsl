#include "light.glsl"

in vec3 worldPos;
out vec4 result;

uniform sampler2D noise;    // red: distance to a cell edge, green: value noise, blue and alpha: its gradient
uniform sampler2D distance; // distance to the nearest floating object
uniform vec3 distanceArea;  // centre x and z, and 1 / size
uniform float time;

vec3 waterColor(vec2 at, vec4 clouds, float shallow)
{
    vec3 deep = toLinear(vec3(0.055, 0.545, 0.725));
    vec3 middle = toLinear(vec3(0.10, 0.72, 0.80));
    vec3 light = toLinear(vec3(0.42, 0.92, 0.86));
    vec3 color = mix(deep, middle, clamp(0.10 + clouds.g * 0.9 + shallow * 0.5, 0.0, 1.0));
    return mix(color, light, shallow * 0.8);
}

// Foam along the edge, and thin lines that travel outwards.
float foam(float shoreDistance, float wobble, float patches)
{
    float edge = smoothstep(0.28, 0.20, shoreDistance + wobble * 0.4 + 0.08 * sin(time * 1.3));
    float ring = abs(fract(shoreDistance * 1.05 - time * 0.33 + wobble * 0.55) - 0.5);
    float width = 0.11 * exp(-shoreDistance * 0.42);
    float lines = smoothstep(width, width * 0.45, ring) * step(0.35, shoreDistance) * smoothstep(4.2, 1.2, shoreDistance);
    return max(edge, lines * smoothstep(0.28, 0.42, patches + 0.12));
}

// Distance to the nearest floating object; outside the distance map, the maximum.
float distanceToShore()
{
    vec2 at = (worldPos.xz - distanceArea.xy) * distanceArea.z;
    float inside = smoothstep(0.5, 0.46, max(abs(at.x), abs(at.y)));
    return mix(8.0, texture(distance, at + 0.5).r, inside);
}

void main()
{
    // The pattern is designed for a flipped z axis.
    vec2 at = vec2(worldPos.x, -worldPos.z);
    float shoreDistance = distanceToShore();
    vec4 clouds = texture(noise, at * 0.045 + vec2(time * 0.012, time * 0.008));
    vec4 ripples = texture(noise, at * 0.083 - vec2(time * 0.011, -time * 0.015));
    vec2 slope = clouds.ba + ripples.ba - 1.0;
    float shallow = exp(-max(shoreDistance, 0.0) * 0.30);
    float far = smoothstep(10.0, 55.0, length(worldPos.xz - eye.xz));
    vec3 color = waterColor(at, clouds, shallow);

    vec3 facet = normalize(cross(dFdx(worldPos), dFdy(worldPos)));
    if (facet.y < 0.0) facet = -facet;
    color *= 1.0 + 0.9 * (facet.x * 0.6 - facet.z * 0.5);

    float cells = texture(noise, at * 0.085 + slope * 0.035 + vec2(time * 0.010, -time * 0.006)).r;
    color += vec3(0.25, 0.55, 0.52) * smoothstep(0.13, 0.015, cells) * (0.16 + 0.45 * shallow) * (1.0 - far * 0.8);
    float lit = sunlight(worldPos, vec3(0.0, 1.0, 0.0));
    color *= mix(vec3(0.50, 0.66, 0.78), vec3(1.0), lit);

    vec3 view = normalize(eye - worldPos);
    vec3 smoothNormal = normalize(vec3(slope.x * 0.225, 1.0, -slope.y * 0.225));
    float fresnel = 0.03 + 0.75 * pow(1.0 - max(dot(smoothNormal, view), 0.0), 4.0);
    color = mix(color, vec3(0.62, 0.93, 1.0) * 1.4, fresnel * 0.7);

    vec2 sharp = slope * 2.2 + (vec2(clouds.b, ripples.a) - 0.5) * 1.2;
    vec3 sharpNormal = normalize(vec3(sharp.x, 1.0, -sharp.y));
    float glitter = pow(max(dot(reflect(-view, sharpNormal), sunDirection), 0.0), 90.0);
    color += vec3(1.0, 0.95, 0.8) * smoothstep(0.45, 0.8, glitter) * 3.0 * lit * (1.0 - far);

    float wobble = clouds.g - 0.5 + (ripples.r - 0.3) * 0.35;
    // Where the tidal wave lifts the sea above the deck, draw ripples instead of shore foam.
    float flooded = smoothstep(-0.1, 0.6, worldPos.y) * smoothstep(0.3, 0.0, shoreDistance);
    float white = mix(foam(shoreDistance, wobble, ripples.g), smoothstep(0.16, 0.04, cells) * 0.6, flooded);
    color = mix(color, mix(vec3(0.42, 0.80, 0.95), vec3(2.0, 2.1, 2.1), lit), white * 0.92);
    result = vec4(toneMap(withHaze(color, worldPos)), 1.0);
}
