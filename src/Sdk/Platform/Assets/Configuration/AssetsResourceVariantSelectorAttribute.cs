namespace Norvella.Assets;

/// <summary>Marks a field that names a resource variant. An editor of the configuration has no choices to offer for it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AssetsResourceVariantSelectorAttribute : SelectorAttribute
{
    public IReadOnlyList<string> Choices => [];
}
