// A full-screen triangle on the far plane.
uniform mat4 toWorld; // from clip space to world-space directions

out vec3 direction;

void main()
{
    vec2 at = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2) * 2.0 - 1.0;
    direction = (vec4(at, 1.0, 0.0) * toWorld).xyz;
    gl_Position = vec4(at, 1.0, 1.0);
}
