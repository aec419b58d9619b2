// Dilates and blurs the height map, so that heights fall off smoothly around objects. Run once along each axis.
in vec2 uv;
out vec4 result;

uniform sampler2D heights;
uniform vec2 stride;

void main()
{
    float highest = 0.0;
    float sum = 0.0;
    for (int i = -3; i <= 3; i++)
    {
        float height = texture(heights, uv + stride * float(i)).r;
        highest = max(highest, height * (1.0 - abs(float(i)) * 0.25));
        sum += height;
    }
    result = vec4(vec3(mix(highest, sum / 7.0, 0.35)), 1.0);
}
