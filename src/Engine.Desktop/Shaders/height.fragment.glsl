// Writes the height of objects on the deck, seen from above, divided by 2. Where the near plane (HeightMap.CutoffHeight) cuts through a
// solid, its inner faces show and get the cutoff height.
in vec3 worldPos;
out vec4 result;

void main()
{
    float height = gl_FrontFacing ? 1.2 : worldPos.y;
    result = vec4(vec3(height / 2.0), 1.0);
}
