// Replacement shader: (u, v, paint id / 255, 1). What can't be painted has the id 0, and hides what lies behind it.
in vec2 uv;
out vec4 result;

uniform float _ObjectID;

void main()
{
    result = vec4(uv, _ObjectID / 255.0, 1.0);
}
