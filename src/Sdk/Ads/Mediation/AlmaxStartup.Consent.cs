using Driftrow.Engine.Native;
using Norvella.Privacy;

namespace Norvella.Advertisements.AlMax;

internal sealed partial class AlmaxStartup
{
    private const string FacebookAudienceNetworkTemplateId = "ax0Nljnj2szF_r";

    private IConsentService? consents;

    private void WaitForConsent()
    {
        if (consents != null)
        {
            consents.ConsentChanged -= AfterIdfaConsent;
            consents.ConsentChanged -= OnConsentChanged;
            consents.AskForConsentFailed -= OnAskForConsentFailed;
        }

        consents = Core.GetService<IConsentService>();
        if (consents == null)
        {
            Log.Error("[AlmaxInitializer] There is no consent service, so ads can't be asked for.");
            return;
        }

        var status = consents.GetConsents(ConsentType.AdvertisingIdentifier).FirstOrDefault()?.Status ?? ConsentStatus.Unknown;
        if (status != ConsentStatus.Unknown)
            AfterIdfaConsent(ConsentType.AdvertisingIdentifier);
        else
            consents.ConsentChanged += AfterIdfaConsent;
    }

    /// <summary>
    /// Continues once advertising-id consent is resolved. It is requested after legal consent, so both have been asked by then.
    /// </summary>
    private void AfterIdfaConsent(ConsentType type)
    {
        if (type != ConsentType.AdvertisingIdentifier)
            return;
        consents!.ConsentChanged -= AfterIdfaConsent;
        // Consent can change at any time.
        consents.ConsentChanged += OnConsentChanged;
        consents.AskForConsentFailed += OnAskForConsentFailed;
        if (consents.GetConsentStatus(AlmaxInitializer.UsercentricsTemplateId) != ConsentStatus.Unknown)
            SetConsent();
        else
            SetConsentIfAsked();
    }

    private void OnConsentChanged(ConsentType type)
    {
        if (type == ConsentType.Legal)
            SetConsent();
    }

    private void OnAskForConsentFailed(string error) => SetConsentIfAsked();

    private void SetConsentIfAsked()
    {
        if (consents!.DidAskForConsent(ConsentType.Legal))
            SetConsent();
    }

    private void SetConsent()
    {
        var isGranted = IsGranted(AlmaxInitializer.UsercentricsTemplateId);
        consentKnown = true;
        AlMaxSdk.SetHasUserConsent(isGranted);
        AlMaxSdk.SetDoNotSell(!isGranted);
        if (IsGranted(FacebookAudienceNetworkTemplateId))
            AllowAudienceNetwork();
        InitializeIfReady();
    }

    private bool IsGranted(string template) => consents!.GetConsentStatus(template) == ConsentStatus.Granted;

    /// <summary>Turns off Audience Network's limited data use. The native class is missing in builds without that adapter.</summary>
    private static void AllowAudienceNetwork()
    {
        try
        {
            using var settings = NativeBridge.Open("com.facebook.ads.AdSettings");
            settings.Call("setDataProcessingOptions", Array.Empty<string>(), 0, 0);
        }
        catch (NativeException error)
        {
            Log.InfoFormat("[AlmaxInitializer] Audience Network was not told of the consent: {0}", error.Message);
        }
    }
}
