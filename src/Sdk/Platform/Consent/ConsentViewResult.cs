namespace Norvella.Privacy;

/// <summary>What came of asking the player.</summary>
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

    /// <summary>Empty when the player could answer.</summary>
    public string Error { get; }

    /// <summary>The views that failed, in an answer that several of them make up.</summary>
    public IReadOnlyDictionary<ConsentType, string> ConsentErrors { get; }

    public IReadOnlyList<Consent> Consents { get; }
}
