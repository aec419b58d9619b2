// Downsamples a texture to half its width and height. Colours are weighted by alpha.
in vec2 uv;
out vec4 result;

uniform sampler2D picture;

void main()
{
    ivec2 corner = ivec2(gl_FragCoord.xy) * 2;
    vec4 sum = vec4(0.0);
    for (int i = 0; i < 4; i++)
    {
        vec4 texel = texelFetch(picture, corner + ivec2(i & 1, i >> 1), 0);
        sum += vec4(texel.rgb * texel.a, texel.a);
    }
    result = vec4(sum.rgb / max(sum.a, 0.001), sum.a / 4.0);
}
