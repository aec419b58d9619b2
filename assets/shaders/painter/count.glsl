// Writes the painted fraction of a mask to the red channel. An empty mask is white too, so only alpha is sampled.
out vec4 result;

uniform sampler2D _MainTex;
uniform float _SampleResolution;

void main()
{
    float painted = 0.0;
    for (float y = 0.5; y < _SampleResolution; y++)
    {
        for (float x = 0.5; x < _SampleResolution; x++) painted += step(0.5, textureLod(_MainTex, vec2(x, y) / _SampleResolution, 0.0).a);
    }

    result = vec4(painted / (_SampleResolution * _SampleResolution), 0.0, 0.0, 1.0);
}
