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

    private readonly Dictionary<string, float> floats = new(StringComparer.Ordinal);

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
        };
        foreach (var (name, value) in floats) copy.floats[name] = value;
        return copy;
    }
}
