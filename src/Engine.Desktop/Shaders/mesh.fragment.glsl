#include "light.glsl"

in vec3 place;
in vec3 facing;
in vec4 paint;
in float glow;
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
float openness(vec3 normal)
{
    vec2 beside = (place.xz + normal.xz * 0.35 - heightArea.xy) * heightArea.z + 0.5;
    float covered = clamp((texture(heightMap, beside).r * 2.0 - place.y) * 0.75, 0.0, 1.0);
    covered *= clamp(place.y + 1.5, 0.0, 1.0); // no occlusion deep below the deck
    return 1.0 - 0.55 * covered * (1.0 - 0.55 * max(normal.y, 0.0) * step(0.4, place.y));
}

vec3 underWater(vec3 color)
{
    float depth = clamp((waterLevel + 0.27 - place.y) * 1.3, 0.0, 1.0);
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
    vec4 base = paint;
#ifdef TEXTURED
    base *= texture(picture, uv);
    if (base.a < 0.02) discard;
#endif
#ifdef UNLIT
    result = base;
#else
    vec3 normal = normalize(facing);
#ifdef SURFACE
    Surface surface = Surface(base, normal, 0.0);
    shade(surface);
    base = surface.color;
    normal = surface.normal;
#endif
    vec3 albedo = toLinear(base.rgb);
    float towardsSun = max(dot(normal, sunDirection), 0.0);
    float lit = towardsSun > 0.0 ? sunlight(place, normal) : 0.0;
    float open = openness(normal);
    vec3 view = normalize(eye - place);
    float rim = pow(1.0 - max(dot(normal, view), 0.0), 3.0) * 0.22 * max(normal.y + 0.3, 0.0);
    vec3 around = mix(ground, sky, normal.y * 0.5 + 0.5) * open;
    vec3 light = around + sun * towardsSun * lit * mix(1.0, open, 0.25) + sky * rim;
#ifdef SURFACE
    light = mix(light, reflection(normal, view, lit), surface.metallic);
#endif
    vec3 color = underWater(albedo * (light + glow * 1.6));
    result = vec4(toScreen(withHaze(color, place)), base.a);
#endif
}
