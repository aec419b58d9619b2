using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// The colour, texture and shader of a mesh. A change affects all objects that share the material; use <see cref="Copy"/> to change only
/// one. A renderer's material can be replaced at any time.
/// </summary>
public sealed class Material
{
    /// <summary>The name of the float, from 0 to 1, that blends the colours towards <see cref="BlendColor"/>.</summary>
    public const string Blend = "_Blend";

    /// <summary>The name of the float, from 0 to 1, that fades the object out.</summary>
    public const string Clip = "_Clip";

    /// <summary>The name under which a blit's shader gets the source.</summary>
    public const string MainTexture = "_MainTex";

    private readonly Dictionary<string, float> floats = new(StringComparer.Ordinal);
    private Dictionary<string, Vector4>? vectors;
    private Dictionary<string, Texture>? textures;

    public Material(Color? color = null, Texture? texture = null)
    {
        Color = color ?? Color.White;
        Texture = texture;
    }

    public string Name { get; set; } = "";

    /// <summary>Multiplies the mesh's vertex colours. An alpha below 1 makes the object transparent.</summary>
    public Color Color { get; set; }

    public Color BlendColor { get; set; } = Color.White;

    /// <summary>Whether the mesh shows its plain colours, without sun and shadow.</summary>
    public bool IsUnlit { get; set; }

    /// <summary>Whether the texture has partly transparent pixels, so that the object must be drawn after all opaque ones.</summary>
    public bool IsTransparent { get; set; }

    public Texture? Texture { get; set; }

    /// <summary>The colour with the <see cref="Clip"/> fade applied to its alpha.</summary>
    public Color FadedColor => Color.WithAlpha(Color.A * (1 - GetFloat(Clip)));

    /// <summary>A custom shader, whose uniforms are the material's named values; null for the default shader.</summary>
    public Shader? Shader { get; set; }

    public IReadOnlyDictionary<string, float> Floats => floats;

    public IReadOnlyDictionary<string, Vector4> Vectors => vectors ??= [];

    public IReadOnlyDictionary<string, Texture> Textures => textures ??= [];

    public void SetVector(string name, Vector4 value) => (vectors ??= [])[name] = value;

    public void SetTexture(string name, Texture value) => (textures ??= [])[name] = value;

    public float GetFloat(string name) => floats.GetValueOrDefault(name);

    public void SetFloat(string name, float value) => floats[name] = value;

    public Material Copy()
    {
        var copy = new Material(Color, Texture)
        {
            Name = Name,
            BlendColor = BlendColor,
            IsUnlit = IsUnlit,
            IsTransparent = IsTransparent,
            Shader = Shader,
            vectors = vectors == null ? null : new(vectors),
            textures = textures == null ? null : new(textures),
        };
        foreach (var (name, value) in floats)
            copy.floats[name] = value;
        return copy;
    }
}
