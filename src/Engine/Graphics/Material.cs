using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// How a mesh is painted. Objects that share one change together; <see cref="Copy"/> gives an object its own, and a
/// renderer's material can be swapped and put back at any time.
/// </summary>
public sealed class Material
{
    /// <summary>From 0 to 1: how far the colours have turned to <see cref="BlendColor"/>.</summary>
    public const string Blend = "_Blend";

    /// <summary>From 0 to 1: how far the object has faded away.</summary>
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

    /// <summary>Multiplies the colours of the mesh. Below full opacity the object is see-through.</summary>
    public Color Color { get; set; }

    public Color BlendColor { get; set; } = Color.White;

    /// <summary>Whether the mesh shows its plain colours, without sun and shadow.</summary>
    public bool IsUnlit { get; set; }

    /// <summary>Whether the texture has soft edges, so that the object must be drawn after all solid ones.</summary>
    public bool IsTransparent { get; set; }

    /// <summary>The picture that the mesh is painted with.</summary>
    public Texture? Texture { get; set; }

    /// <summary>The colour with the fading of <see cref="Clip"/> in it.</summary>
    public Color ShownColor => Color.WithAlpha(Color.A * (1 - GetFloat(Clip)));

    /// <summary>A shader of its own, whose uniforms are the named values; null for the engine's.</summary>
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
