using QVN.Core;

/// <summary>A reference to an ad placement by its id.</summary>
public sealed class AdVariantReference : BaseScriptableTypeReference<AdVariant>
{
    public AdVariantReference() { }

    public AdVariantReference(string? type)
        : base(type) { }

    public override AdVariant? data => Resolve(AdVariantDatabase.Get);
}
