namespace Norvella.Privacy;

/// <summary>The result of asking the player for consent.</summary>
public sealed class ConsentViewResult
{
    public ConsentViewResult(IReadOnlyList<Consent> consents)
        : this(consents, "", null) { }

    public ConsentViewResult(IReadOnlyList<Consent> consents, string? error, IReadOnlyDictionary<ConsentType, string>? consentErrors)
    {
        Consents = consents;
        Error = error ?? "";
        ConsentErrors = consentErrors ?? new Dictionary<ConsentType, string>();
    }

    public ConsentViewResult(string? error)
        : this([], error, null) { }

    /// <summary>The error message; empty on success.</summary>
    public string Error { get; }

    /// <summary>The errors of the failed views by consent type, when the result combines several views.</summary>
    public IReadOnlyDictionary<ConsentType, string> ConsentErrors { get; }

    public IReadOnlyList<Consent> Consents { get; }
}
