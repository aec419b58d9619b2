namespace Driftrow.Content.Models.Animals;

/// <summary>
/// Everything that makes one animal differ from the next. All share the same parts (Body, Head, HandLeft, HandRight,
/// FootLeft, FootRight, Tail), so that one set of movements serves them all.
/// </summary>
public sealed record AnimalLook(string Name)
{
    public Color Fur { get; init; } = Color.Hex(0xFFA050);

    /// <summary>The head's colour where it differs from the body's.</summary>
    public Color? HeadFur { get; init; }

    public Color Belly { get; init; } = Color.Hex(0xFFF1D6);

    /// <summary>Feet, beaks, inner ears and whatever else is not covered by fur.</summary>
    public Color Skin { get; init; } = Color.Hex(0xE8954A);

    /// <summary>Half of the body's width, height and depth.</summary>
    public Vector3 BodySize { get; init; } = new(0.64f, 0.68f, 0.6f);

    public Vector3 HeadSize { get; init; } = new(0.52f, 0.46f, 0.48f);

    /// <summary>How far the head stands off the shoulders.</summary>
    public float Neck { get; init; }

    /// <summary>Length of legs that lift the body off the feet.</summary>
    public float Legs { get; init; }

    /// <summary>Fineness of the round parts: the player is seen from near, helpers are many and small.</summary>
    public int Detail { get; init; } = 4;

    public IReadOnlyList<Feature> OnBody { get; init; } = [];

    public IReadOnlyList<Feature> OnHead { get; init; } = [];

    /// <summary>The right hand; the left one mirrors it.</summary>
    public Feature Hand { get; init; } = Limbs.Paw;

    /// <summary>The right foot; the left one mirrors it.</summary>
    public Feature Foot { get; init; } = Limbs.Foot;

    public Feature Tail { get; init; } = Tails.Puff;

    /// <summary>The body, seen from the part "Body", whose origin lies between the feet so that it can be squashed.</summary>
    public Ellipsoid Body => new(new Vector3(0, BodySize.Y, 0), BodySize);

    /// <summary>The head, seen from the part "Head", whose origin is the neck.</summary>
    public Ellipsoid Head => new(new Vector3(0, HeadSize.Y * 0.65f, 0.04f), HeadSize);

    /// <summary>Where the neck meets the body, seen from the part "Body".</summary>
    public Vector3 Shoulders => new(0, BodySize.Y * 1.4f, 0.02f);
}
