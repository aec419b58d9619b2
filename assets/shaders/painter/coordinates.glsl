// Replacement shader that writes (u, v, paint id / 255, 1). Unpaintable objects have the id 0 and occlude the objects behind them.
in vec2 uv;
out vec4 result;

uniform float _ObjectID;

void main()
{
    result = vec4(uv, _ObjectID / 255.0, 1.0);
}
