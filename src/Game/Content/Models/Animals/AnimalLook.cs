namespace Driftrow.Content.Models.Animals;

/// <summary>
/// The colours, proportions and features of one animal. All animals have the same parts (Body, Head, HandLeft, HandRight, FootLeft,
/// FootRight, Tail), so that they can share one set of animations.
/// </summary>
public sealed record AnimalLook(string Name)
{
    public Color Fur { get; init; } = Color.Hex(0xFFA050);

    /// <summary>The head's colour where it differs from the body's.</summary>
    public Color? HeadFur { get; init; }

    public Color Belly { get; init; } = Color.Hex(0xFFF1D6);

    /// <summary>The colour of feet, beaks, inner ears and other parts without fur.</summary>
    public Color Skin { get; init; } = Color.Hex(0xE8954A);

    /// <summary>Half of the body's width, height and depth.</summary>
    public Vector3 BodySize { get; init; } = new(0.64f, 0.68f, 0.6f);

    public Vector3 HeadSize { get; init; } = new(0.52f, 0.46f, 0.48f);

    /// <summary>The gap between the shoulders and the head.</summary>
    public float NeckLength { get; init; }

    /// <summary>Length of legs that lift the body off the feet.</summary>
    public float LegLength { get; init; }

    /// <summary>The mesh detail of the round parts: higher for the player, lower for the many small helpers.</summary>
    public int Detail { get; init; } = 4;

    public IReadOnlyList<Feature> BodyFeatures { get; init; } = [];

    public IReadOnlyList<Feature> HeadFeatures { get; init; } = [];

    /// <summary>The right hand; the left one mirrors it.</summary>
    public Feature Hand { get; init; } = Limbs.Paw;

    /// <summary>The right foot; the left one mirrors it.</summary>
    public Feature Foot { get; init; } = Limbs.Foot;

    public Feature Tail { get; init; } = Tails.Puff;

    /// <summary>The body in the local space of the part "Body", whose origin is between the feet so that it can be squashed.</summary>
    public Ellipsoid Body => new(new Vector3(0, BodySize.Y, 0), BodySize);

    /// <summary>The head in the local space of the part "Head", whose origin is the neck.</summary>
    public Ellipsoid Head => new(new Vector3(0, HeadSize.Y * 0.65f, 0.04f), HeadSize);

    /// <summary>The point where the neck meets the body, in the local space of the part "Body".</summary>
    public Vector3 Shoulders => new(0, BodySize.Y * 1.4f, 0.02f);
}
