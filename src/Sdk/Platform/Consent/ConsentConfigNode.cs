namespace Norvella.Privacy;

/// <summary>Assigns a consent view to each consent type.</summary>
[NeededForFetching]
public sealed class ConsentConfigNode : ConfigNode
{
    public const string ConfigKey = "consent";

    public List<ConsentTypeViewConfiguration>? consentTypeViewConfigurations;

    public override string Key => ConfigKey;
}
