// Crops the square under the cursor out of the UV coordinate texture, and writes the brush's strength to alpha.
in vec2 uv;
out vec4 result;

uniform sampler2D _MainTex;
uniform sampler2D _BrushTex;
uniform vec4 _OffsetScale; // measured from the bottom left of the screen; texture coordinates start at the top

void main()
{
    vec2 screen = _OffsetScale.xy + vec2(uv.x, 1.0 - uv.y) * _OffsetScale.zw;
    vec4 sampled = texture(_MainTex, vec2(screen.x, 1.0 - screen.y));
    float strength = texture(_BrushTex, uv).a;
    result = screen == clamp(screen, 0.0, 1.0) ? vec4(sampled.rgb, sampled.a * strength) : vec4(0.0);
}
