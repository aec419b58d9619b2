using QVN.Core;

/// <summary>A placement chosen by scene content.</summary>
public sealed class AdVariantReference : BaseScriptableTypeReference<AdVariant>
{
    public AdVariantReference() { }

    public AdVariantReference(string? type)
        : base(type) { }

    public override AdVariant? data => Resolve(AdVariantDatabase.Get);
}
