namespace Norvella.Assets;

/// <summary>A texture or asset bundle on the assets server, optionally in several variants.</summary>
public sealed class AssetsResource
{
    public string? identifier;

    /// <summary>Used when there are no <see cref="variants"/>.</summary>
    public AssetsResourceVariant defaultVariant = new();
    public List<AssetsResourceVariant> variants = [];

    public bool HasVariants => variants is { Count: > 0 };

    // A patch can set any of these to null.
    public IEnumerable<AssetsResourceVariant> GetVariants() =>
        HasVariants ? variants.OfType<AssetsResourceVariant>() : [defaultVariant ??= new()];

    /// <summary>
    /// Returns <see cref="defaultVariant"/> if there are no variants, else the first that is among the service's default variants.
    /// </summary>
    public AssetsResourceVariant GetVariant()
    {
        var defaults = Core.Assets?.GetDefaultVariants() ?? [];
        return GetVariants().FirstOrDefault(variant => !HasVariants || defaults.Contains(variant.identifier))
            ?? throw new ArgumentException(
                $"Resource with identifier \"{identifier}\" contains at least one variant. None from default variants were found. "
                    + "Use GetVariant with variantName instead."
            );
    }

    public AssetsResourceVariant GetVariant(string variantName) =>
        variants?.Find(variant => variant != null && variant.identifier == variantName)
        ?? throw new ArgumentException($"Variant with identifier \"{variantName}\" does not exist in \"{identifier}\" resource.");
}
