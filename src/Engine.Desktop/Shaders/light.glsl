// Sunlight, shadows, haze and tone mapping; included by all lit shaders.
uniform sampler2D shadowMap;
uniform mat4 toShadow;
uniform vec3 sunDirection;
uniform vec3 sun;
uniform vec3 sky;
uniform vec3 ground;
uniform vec3 haze;
uniform vec2 hazeReach;
uniform vec3 eye;

vec3 toLinear(vec3 c)
{
    return c * c * (c * 0.305306 + 0.682171) + c * 0.012523;
}

vec3 toneMap(vec3 x)
{
    x *= 0.66;
    x = x * (2.51 * x + 0.03) / (x * (2.43 * x + 0.59) + 0.14);
    x = pow(clamp(x, 0.0, 1.0), vec3(1.0 / 2.2));
    float gray = dot(x, vec3(0.3, 0.59, 0.11));
    return clamp(mix(vec3(gray), x, 1.14) * 1.02, 0.0, 1.0);
}

#ifdef NO_SHADOWS
float sunlight(vec3 worldPos, vec3 normal)
{
    return 1.0;
}
#else
// Depth-tests the four shadow map texels around a texel corner: 1 for lit, 0 for shadowed.
vec4 depthTest4(vec2 corner, vec2 size, float depth)
{
#ifdef GL_ARB_texture_gather
    return step(depth, textureGather(shadowMap, corner / size).wzxy);
#else
    vec4 nearest;
    for (int i = 0; i < 4; i++) nearest[i] = texture(shadowMap, (corner + vec2(i & 1, i >> 1) - 0.5) / size).r;
    return step(depth, nearest);
#endif
}

// The fraction of sunlight at a position: percentage-closer filtering with 3 x 3 bilinear samples, read as 4 x 4 texels.
float sunlight(vec3 worldPos, vec3 normal)
{
    vec3 at = (vec4(worldPos + normal * 0.045, 1.0) * toShadow).xyz * 0.5 + 0.5;
    float border = min(min(at.x, 1.0 - at.x), min(at.y, 1.0 - at.y));
    vec2 size = vec2(textureSize(shadowMap, 0));
    vec2 texel = at.xy * size - 0.5;
    vec2 part = fract(texel);
    vec2 corner = floor(texel);
    float depth = at.z - 0.0006;
    vec4 left = vec4(1.0 - part.x, 1.0, 1.0 - part.x, 1.0);
    vec4 right = vec4(1.0, part.x, 1.0, part.x);
    vec4 low = vec4(vec2(1.0 - part.y), 1.0, 1.0);
    vec4 high = vec4(1.0, 1.0, vec2(part.y));
    float lit = dot(depthTest4(corner, size, depth), left * low)
        + dot(depthTest4(corner + vec2(2.0, 0.0), size, depth), right * low)
        + dot(depthTest4(corner + vec2(0.0, 2.0), size, depth), left * high)
        + dot(depthTest4(corner + vec2(2.0, 2.0), size, depth), right * high);
    return mix(1.0, lit / 9.0, smoothstep(0.0, 0.06, border));
}
#endif

vec3 withHaze(vec3 color, vec3 worldPos)
{
    float far = smoothstep(hazeReach.x, hazeReach.y, length((worldPos - eye).xz));
    return mix(color, haze, far * far * 0.2 + far * 0.72);
}
