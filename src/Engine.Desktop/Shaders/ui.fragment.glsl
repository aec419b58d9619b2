// Compiled once for each kind of quad: a single program with branches is three times slower on a software renderer.
in vec2 localPos;
in vec2 uv;
in vec2 pixel;
flat in float extra;
flat in float pixelsPerUnit;
flat in vec2 halfSize;
flat in vec4 shapeParams;
flat in vec4 clipRect;
flat in vec4 topColor;
flat in vec4 bottomColor;
flat in vec4 borderColor;
flat in vec4 shadowColor;

uniform sampler2D picture;

out vec4 color;

#ifdef PLATE
// Distance to the edge of a box with round corners, negative inside.
float roundedBoxDistance(vec2 at, float radius)
{
    vec2 beyond = abs(at) - halfSize + radius;
    return length(max(beyond, 0.0)) + min(max(beyond.x, beyond.y), 0.0) - radius;
}

vec4 over(vec4 above, vec4 below)
{
    float alpha = above.a + below.a * (1.0 - above.a);
    return vec4((above.rgb * above.a + below.rgb * below.a * (1.0 - above.a)) / max(alpha, 0.0001), alpha);
}

vec4 draw()
{
    float radius = min(shapeParams.x, min(halfSize.x, halfSize.y));
    float edge = roundedBoxDistance(localPos, radius);
    vec4 face = mix(topColor, bottomColor, clamp(0.5 - localPos.y / max(halfSize.y, 0.001) * 0.5, 0.0, 1.0));
    float line = 1.0 - smoothstep(0.0, 3.0, abs(edge + shapeParams.y + 3.0));
    face.rgb += 0.10 * extra * line * step(0.0, localPos.y) * smoothstep(0.0, halfSize.y * 0.5, localPos.y);
    vec4 filledColor = shapeParams.y > 0.0 ? mix(borderColor, face, clamp(0.5 - (edge + shapeParams.y) * pixelsPerUnit, 0.0, 1.0)) : face;
    filledColor.a *= clamp(0.5 - edge * pixelsPerUnit, 0.0, 1.0);
    if (shadowColor.a <= 0.0) return filledColor;
    float blur = max(shapeParams.z, 0.01);
    float fade = 1.0 - smoothstep(-blur, blur, roundedBoxDistance(localPos + vec2(0.0, shapeParams.w), radius));
    return over(filledColor, vec4(shadowColor.rgb, shadowColor.a * fade));
}
#endif

#ifdef LETTER
vec4 draw()
{
    float inside = (texture(picture, uv).r - 0.5) * 2.0 * shapeParams.z + shapeParams.x;
    float soft = max(fwidth(inside) * 0.7, shapeParams.y);
    vec4 ink = mix(topColor, bottomColor, clamp(0.5 - localPos.y / halfSize.y * 0.5, 0.0, 1.0));
    return vec4(ink.rgb, ink.a * smoothstep(-soft, soft, inside));
}
#endif

#ifdef PICTURE
vec4 draw()
{
    return texture(picture, uv) * topColor;
}
#endif

#ifdef ROUNDPICTURE
// The coverage of this fragment by a radial fill that runs clockwise from the top.
float radialCoverage()
{
    float angle = atan(localPos.x, localPos.y) / 6.2831853;
    float left = extra - (angle < 0.0 ? angle + 1.0 : angle);
    return clamp(left * length(localPos) * 6.28 * pixelsPerUnit + 0.5, 0.0, 1.0);
}

vec4 draw()
{
    vec4 filledColor = texture(picture, uv) * topColor;
    return vec4(filledColor.rgb, filledColor.a * radialCoverage());
}
#endif

void main()
{
    color = draw();
    vec2 inside = min(pixel - clipRect.xy, clipRect.zw - pixel) + 0.5;
    color.a *= clamp(min(inside.x, inside.y), 0.0, 1.0);
    if (color.a < 0.002) discard;
}
