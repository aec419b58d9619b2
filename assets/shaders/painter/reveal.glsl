// A paintable surface: blends in the reveal textures where the mask is painted. NORMALS and METALLIC enable those maps.
uniform sampler2D _MaskTex;
uniform sampler2D _RevealTex;
uniform sampler2D _RevealNormalTex;
uniform sampler2D _RevealMetallicTex;

// Meshes have no tangents, so the directions of u and v come from screen derivatives.
vec3 mappedNormal(vec3 normal)
{
    vec3 acrossY = cross(dFdy(worldPos), normal);
    vec3 acrossX = cross(normal, dFdx(worldPos));
    float side = sign(dot(dFdx(worldPos), acrossY));
    vec3 alongU = (acrossY * dFdx(uv.x) + acrossX * dFdy(uv.x)) * side;
    vec3 alongV = (acrossY * dFdx(uv.y) + acrossX * dFdy(uv.y)) * side;
    float scale = inversesqrt(max(max(dot(alongU, alongU), dot(alongV, alongV)), 1e-20));
    vec3 mapped = texture(_RevealNormalTex, uv).xyz * 2.0 - 1.0;
    return normalize(mat3(alongU * scale, alongV * scale, normal) * mapped);
}

void shade(inout Surface surface)
{
    float revealed = smoothstep(0.1, 0.9, texture(_MaskTex, uv).a);
    surface.color.rgb = mix(surface.color.rgb, texture(_RevealTex, uv).rgb, revealed);
#ifdef NORMALS
    surface.normal = normalize(mix(surface.normal, mappedNormal(surface.normal), revealed));
#endif
#ifdef METALLIC
    surface.metallic = texture(_RevealMetallicTex, uv).r * revealed;
#endif
}
