// Softens the steps along edges of a picture that is as large as the frame.
in vec2 uv;
out vec4 result;

uniform sampler2D picture;

const float FurthestStep = 4.0;

// Tells warm colours from cold ones too: blue cloth on yellow fur is as bright, and yet an edge.
float light(vec3 color) { return dot(color, vec3(0.6, 0.4, -0.2)); }

// PERF: single texels are the quickest way to learn that there is no edge, as for most pixels.
vec3 colorAt(ivec2 away, ivec2 size) { return texelFetch(picture, clamp(ivec2(gl_FragCoord.xy) + away, ivec2(0), size - 1), 0).rgb; }

void main()
{
    ivec2 size = textureSize(picture, 0);
    vec3 here = colorAt(ivec2(0), size);
    float middle = light(here);
    // Left and right, below and above.
    vec4 corners = vec4(
        light(colorAt(ivec2(-1, -1), size)), light(colorAt(ivec2(1, -1), size)),
        light(colorAt(ivec2(-1, 1), size)), light(colorAt(ivec2(1, 1), size)));
    float darkest = min(middle, min(min(corners.x, corners.y), min(corners.z, corners.w)));
    float brightest = max(middle, max(max(corners.x, corners.y), max(corners.z, corners.w)));
    result = vec4(here, 1.0);
    if (brightest - darkest < max(0.04, brightest * 0.12)) return;

    // The edge runs across the way in which the light changes. The flatter it lies, the longer its steps.
    vec2 along = vec2(corners.x + corners.y - corners.z - corners.w, corners.y + corners.w - corners.x - corners.z);
    float calm = max(dot(corners, vec4(0.03)), 0.008);
    along = clamp(along / (min(abs(along.x), abs(along.y)) + calm), -FurthestStep, FurthestStep) / vec2(size);
    vec3 near = (texture(picture, uv - along / 6.0).rgb + texture(picture, uv + along / 6.0).rgb) / 2.0;
    vec3 wide = near / 2.0 + (texture(picture, uv - along / 2.0).rgb + texture(picture, uv + along / 2.0).rgb) / 4.0;
    float found = light(wide);
    // What lies beyond the range around here belongs to something else.
    result.rgb = found < darkest || found > brightest ? near : wide;
}
