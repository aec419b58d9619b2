namespace Norvella.Privacy;

public sealed class ConsentTypeViewConfiguration
{
    public ConsentType consentType;

    /// <summary>Full name of the view's class. Without one the consent is not available.</summary>
    [TypeSelector(BaseType = typeof(IConsentView))]
    public string? consentViewTypeName;

    /// <summary>Whether the player is asked at every start, for the view to decide if there is still anything to ask.</summary>
    public bool askForConsentAutomatically;
}
