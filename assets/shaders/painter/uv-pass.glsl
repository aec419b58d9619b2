flat in float strength;
out vec4 result;

void main()
{
    result = vec4(1.0, 1.0, 1.0, strength);
}
