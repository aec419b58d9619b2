namespace Norvella.Privacy;

/// <summary>The status of one consent. The service identifier is empty for the advertising identifier consent.</summary>
public sealed record Consent(ConsentType Type, string ServiceIdentifier, ConsentStatus Status)
{
    public Consent(ConsentType type, ConsentStatus status)
        : this(type, "", status) { }
}
