// Draws each texel of the brush as a small rectangle at its texture coordinates in the mask.
flat out float strength;

uniform sampler2D _MainTex;
uniform float _ObjectID;
uniform float _BrushResolution;
uniform float _Tolerance;

const vec2 corners[6] = vec2[](vec2(-1, -1), vec2(1, -1), vec2(1, 1), vec2(-1, -1), vec2(1, 1), vec2(-1, 1));

bool isOnObject(vec4 texel)
{
    return abs(texel.b * 255.0 - _ObjectID) < 1.0;
}

// The UV distance to a neighbouring texel, or 0 if that texel is on another object or across a seam.
vec2 distanceTo(vec2 here, ivec2 neighbour)
{
    vec4 other = texelFetch(_MainTex, clamp(neighbour, ivec2(0), textureSize(_MainTex, 0) - 1), 0);
    vec2 apart = abs(other.xy - here);
    return isOnObject(other) && max(apart.x, apart.y) < 4.0 / _BrushResolution ? apart : vec2(0.0);
}

void main()
{
    int index = gl_VertexID / 6;
    int width = textureSize(_MainTex, 0).x;
    ivec2 at = ivec2(index % width, index / width);
    vec4 texel = texelFetch(_MainTex, at, 0);
    strength = texel.a;
    if (!isOnObject(texel) || strength <= 0.0)
    {
        gl_Position = vec4(2.0, 2.0, 0.0, 1.0);
        return;
    }

    // Make the rectangle large enough to overlap its neighbours at any on-screen size of the object.
    vec2 across = max(distanceTo(texel.xy, at + ivec2(1, 0)), distanceTo(texel.xy, at - ivec2(1, 0)));
    vec2 down = max(distanceTo(texel.xy, at + ivec2(0, 1)), distanceTo(texel.xy, at - ivec2(0, 1)));
    vec2 halfSize = across + down + _Tolerance;
    gl_Position = vec4((texel.xy + corners[gl_VertexID % 6] * halfSize) * 2.0 - 1.0, 0.0, 1.0);
}
