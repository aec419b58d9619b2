// The height of whatever stands on the deck, seen from above, up to the cut at two units. Where the cut went through
// something solid, its inside shows: the back of its faces.
in vec3 place;
out vec4 result;

void main()
{
    float height = gl_FrontFacing ? 1.2 : place.y;
    result = vec4(vec3(height / 2.0), 1.0);
}
