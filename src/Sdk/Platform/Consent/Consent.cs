namespace Norvella.Privacy;

/// <summary>One consent of the player's. The advertising identifier's has no service identifier.</summary>
public sealed record Consent(ConsentType Type, string ServiceIdentifier, ConsentStatus Status)
{
    public Consent(ConsentType type, ConsentStatus status)
        : this(type, "", status) { }
}
