/*
 * Carries the player's consent from the consent service to the native analytics class.
 * SubscribeToConsent applies the current status and then listens for changes; each legal change
 * runs ManageConsent for analytics and CheckGoogleAnalyticsConsent for personalised ads. Both read
 * their status through StatusOf, which gives Unknown while consentService is null. HasConsent
 * keeps the last value applied and starts as false.
 */
using Driftrow.Engine;
using Norvella.Privacy;

namespace Norvella.Firebase;

// Applies the player's consent to analytics.
public sealed partial class AndroidFirebase
{
    /// <summary>The Usercentrics template id of the analytics consent.</summary>
    public const string UsercentricsID = "42vRvlulK96R-F";

    /// <summary>The Usercentrics template id of the consent to personalised ads.</summary>
    public const string GoogleAnalyticsUsercentricsID = "GqhZxB-iiydzEk";

    private IConsentService? consentService;

    public event Action<bool>? HasConsentChanged;

    public bool HasConsent { get; private set; }

    private ConsentStatus ConsentStatus => StatusOf(UsercentricsID);

    public void SetConsent(bool hasConsent)
    {
        // HasConsent starts as false, so a first denial raises no event; the native call below
        // still passes it on.
        if (hasConsent != HasConsent)
        {
            HasConsent = hasConsent;
            Guard.Raise(HasConsentChanged, hasConsent);
        }

        JavaClass.Call("setConsent", hasConsent);
    }

    private ConsentStatus StatusOf(string template) => consentService?.GetConsentStatus(template) ?? ConsentStatus.Unknown;

    private void SubscribeToConsent()
    {
        Core.InitializationSucceeded -= SubscribeToConsent;
        if (consentService != null)
            consentService.ConsentChanged -= OnConsentChanged;
        // Looked up again after the old handler is removed, so a second run leaves one
        // subscription, on the current service.
        consentService = Core.GetService<IConsentService>();
        ManageConsent();
        if (consentService != null)
            consentService.ConsentChanged += OnConsentChanged;
        CheckGoogleAnalyticsConsent();
    }

    private void OnConsentChanged(ConsentType type)
    {
        if (!type.HasFlag(ConsentType.Legal))
            return;
        ManageConsent();
        CheckGoogleAnalyticsConsent();
    }

    private void ManageConsent()
    {
        // Unknown leaves the last applied consent in place; Denied and Unavailable both become
        // false.
        if (ConsentStatus is var status and not ConsentStatus.Unknown)
            SetConsent(status == ConsentStatus.Granted);
    }

    private void CheckGoogleAnalyticsConsent()
    {
        switch (StatusOf(GoogleAnalyticsUsercentricsID))
        {
            case ConsentStatus.Granted:
                SetUserPropertyString("allow_personalized_ads", "true");
                Log.Info("Google Analytics for Firebase consent status granted.");
                break;
            case ConsentStatus.Denied:
                SetUserPropertyString("allow_personalized_ads", "false");
                Log.Info("Google Analytics for Firebase consent status denied.");
                break;
            case ConsentStatus.Unavailable:
                Log.Warning("Google Analytics for Firebase consent status is unavailable.");
                break;
        }
    }

    private void CheckConsentForLogEvent()
    {
        // An event can be logged before SubscribeToConsent has run, so the service is fetched here
        // if needed. The method only warns and stops no event.
        consentService ??= Core.GetService<IConsentService>();
        if (ConsentStatus is var status and not ConsentStatus.Granted)
        {
            Log.WarningFormat("Firebase Consent Status is '{0}'. Won't log Firebase events.", status);
        }
    }
}
