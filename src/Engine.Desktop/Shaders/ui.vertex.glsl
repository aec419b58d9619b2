// Positions one UI quad per instance: a box, a glyph or an image.
layout(location = 0) in vec4 axes;
layout(location = 1) in vec4 origin;
layout(location = 2) in vec4 area;
layout(location = 3) in vec4 shape;
layout(location = 4) in vec4 region;
layout(location = 5) in vec4 clip;
layout(location = 6) in vec4 top;
layout(location = 7) in vec4 bottom;
layout(location = 8) in vec4 border;
layout(location = 9) in vec4 shadow;

uniform vec2 screen;

out vec2 localPos;
out vec2 uv;
out vec2 pixel;
flat out float extra;
flat out float pixelsPerUnit;
flat out vec2 halfSize;
flat out vec4 shapeParams;
flat out vec4 clipRect;
flat out vec4 topColor;
flat out vec4 bottomColor;
flat out vec4 borderColor;
flat out vec4 shadowColor;

const vec2 corners[6] = vec2[](vec2(0, 0), vec2(1, 0), vec2(1, 1), vec2(0, 0), vec2(1, 1), vec2(0, 1));

void main()
{
    vec2 corner = corners[gl_VertexID % 6];
    extra = origin.z;
    pixelsPerUnit = max(sqrt(abs(axes.x * axes.w - axes.y * axes.z)), 0.001);
    halfSize = area.zw * 0.5;
    localPos = (corner - 0.5) * area.zw;
#ifdef PLATE
    // Enlarge the quad to fit the shadow and the anti-aliased edge.
    localPos += (corner * 2.0 - 1.0) * (shape.z + abs(shape.w) + 1.0 / pixelsPerUnit);
#endif
    vec2 inElement = area.xy + halfSize + localPos;
#ifdef LETTER
    inElement.x += extra * (localPos.y + halfSize.y * 0.4);
#endif
    pixel = origin.xy + axes.xy * inElement.x + axes.zw * inElement.y;
    uv = region.xy + vec2(corner.x, 1.0 - corner.y) * region.zw;
    shapeParams = shape;
    clipRect = clip;
    topColor = top;
    bottomColor = bottom;
    borderColor = border;
    shadowColor = shadow;
    gl_Position = vec4(pixel.x / screen.x * 2.0 - 1.0, 1.0 - pixel.y / screen.y * 2.0, origin.w * 2.0 - 1.0, 1.0);
}
