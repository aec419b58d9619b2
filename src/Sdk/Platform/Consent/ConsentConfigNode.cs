namespace Norvella.Privacy;

/// <summary>Which views ask for which consents.</summary>
[NeededForFetching]
public sealed class ConsentConfigNode : ConfigNode
{
    public const string ConfigKey = "consent";

    public List<ConsentTypeViewConfiguration>? consentTypeViewConfigurations;

    public override string Key => ConfigKey;
}
