/*
 * Starts the SDK, records its success in a per-host flag and raises an event so that a waiting
 * provider can load. IsInitialized becomes true as soon as Initialize has run, while the SDK may
 * still be starting; check GoogleMobileAdsSdkInitialized before loading ads.
 */
using Driftrow.Engine;

namespace Norvella.Advertisements.GoogleMobileAds;

/// <summary>Initialises the mobile ads SDK once per run, and opens its ad inspector.</summary>
[RequiredServices]
public sealed class GoogleMobileAdsService : ICoreService
{
    /// <summary>
    /// Static, so a new service instance sees that the SDK has started. Deinitialize leaves it set.
    /// </summary>
    private static readonly PerHost<bool> googleMobileAdsSdkInitialized = new();

    public event Action? GoogleMobileAdsInitialized;

    public bool IsInitialized { get; private set; }

    public bool GoogleMobileAdsSdkInitialized => googleMobileAdsSdkInitialized.Value;

    public void Initialize()
    {
        if (GoogleMobileAdsSdkInitialized)
            Log.Info("Google Mobile Ads SDK is already initialized.");
        else
        {
            var settings = GoogleMobileAdsConfigNode.Current;
            // The device ids are set before the SDK starts; a null list counts as empty.
            if (settings.registerTestDevices)
                MobileAdsSdk.SetRequestConfiguration(settings.testAndroidDevices ?? []);
            MobileAdsSdk.Initialize(OnSdkInitialized);
        }

        IsInitialized = true;
    }

    public void Deinitialize() => IsInitialized = false;

    public void OpenAdInspector() =>
        MobileAdsSdk.OpenAdInspector(error =>
        {
            if (error != null)
                Log.Warning($"Ad Inspector not displayed due to {error}.");
        });

    private void OnSdkInitialized()
    {
        Log.Info("Google Mobile Ads SDK initialized successfully.");
        // Set before the event, so handlers that read the flag see true.
        googleMobileAdsSdkInitialized.Value = true;
        Guard.Raise(GoogleMobileAdsInitialized);
    }
}
