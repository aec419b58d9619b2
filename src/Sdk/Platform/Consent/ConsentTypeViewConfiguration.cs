namespace Norvella.Privacy;

public sealed class ConsentTypeViewConfiguration
{
    public ConsentType consentType;

    /// <summary>Full name of the view's class. Without one the consent is not available.</summary>
    [TypeSelector(BaseType = typeof(IConsentView))]
    public string? consentViewTypeName;

    /// <summary>Whether the view is run at every start. The view itself decides whether the player needs to be asked.</summary>
    public bool askForConsentAutomatically;
}
