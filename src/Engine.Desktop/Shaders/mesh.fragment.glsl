#include "light.glsl"

in vec3 worldPos;
in vec3 worldNormal;
in vec4 vertexColor;
in float emission;
in vec2 uv;
out vec4 result;

#ifdef TEXTURED
uniform sampler2D picture;
#endif
#ifndef UNLIT
uniform sampler2D heightMap;
uniform vec3 heightArea; // centre x and z, and 1 / size
uniform float waterLevel;

// Ambient occlusion from the height map: points lower than their surroundings get less light from the sky.
float ambientOcclusion(vec3 normal)
{
    vec2 heightUv = (worldPos.xz + normal.xz * 0.35 - heightArea.xy) * heightArea.z + 0.5;
    float covered = clamp((texture(heightMap, heightUv).r * 2.0 - worldPos.y) * 0.75, 0.0, 1.0);
    covered *= clamp(worldPos.y + 1.5, 0.0, 1.0); // no occlusion deep below the deck
    return 1.0 - 0.55 * covered * (1.0 - 0.55 * max(normal.y, 0.0) * step(0.4, worldPos.y));
}

vec3 underWater(vec3 color)
{
    float depth = clamp((waterLevel + 0.27 - worldPos.y) * 1.3, 0.0, 1.0);
    return mix(color, vec3(0.03, 0.42, 0.50), depth * 0.85);
}
#endif

#ifdef SURFACE
struct Surface
{
    vec4 color;
    vec3 normal; // in world space
    float metallic;
};

// Defined by the material's shader, whose source follows this file.
void shade(inout Surface surface);

// The reflection of sky, ground and sun in polished metal.
vec3 reflection(vec3 normal, vec3 view, float lit)
{
    vec3 mirrored = reflect(-view, normal);
    return mix(ground * 0.7, sky * 0.6 + sun * 0.75, smoothstep(0.1, 0.95, mirrored.y))
        + sun * lit * 3.0 * pow(max(dot(mirrored, sunDirection), 0.0), 14.0);
}
#endif

void main()
{
    vec4 base = vertexColor;
#ifdef TEXTURED
    base *= texture(picture, uv);
    if (base.a < 0.02) discard;
#endif
#ifdef UNLIT
    result = base;
#else
    vec3 normal = normalize(worldNormal);
#ifdef SURFACE
    Surface surface = Surface(base, normal, 0.0);
    shade(surface);
    base = surface.color;
    normal = surface.normal;
#endif
    vec3 albedo = toLinear(base.rgb);
    float towardsSun = max(dot(normal, sunDirection), 0.0);
    float lit = towardsSun > 0.0 ? sunlight(worldPos, normal) : 0.0;
    float open = ambientOcclusion(normal);
    vec3 view = normalize(eye - worldPos);
    float rim = pow(1.0 - max(dot(normal, view), 0.0), 3.0) * 0.22 * max(normal.y + 0.3, 0.0);
    vec3 ambient = mix(ground, sky, normal.y * 0.5 + 0.5) * open;
    vec3 light = ambient + sun * towardsSun * lit * mix(1.0, open, 0.25) + sky * rim;
#ifdef SURFACE
    light = mix(light, reflection(normal, view, lit), surface.metallic);
#endif
    vec3 color = underWater(albedo * (light + emission * 1.6));
    result = vec4(toneMap(withHaze(color, worldPos)), base.a);
#endif
}
