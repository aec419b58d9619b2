namespace Norvella.Assets;

/// <summary>In an editor of the configuration, the value is picked from the identifiers of the configured resources.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AssetsResourceSelectorAttribute : SelectorAttribute
{
    public string ConfigPath => AssetsConfigNode.ConfigKey + "/" + nameof(AssetsConfigNode.resources);

    public string ValueKey => nameof(AssetsResource.identifier);
}
