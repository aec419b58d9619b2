using Norvella.Attribution;

namespace Norvella.Advertisements.AlMax;

// Gets the mediation's user id and the player's media source from the attribution service.
internal sealed partial class AlmaxStartup
{
    private IAttributionService? attribution;

    public string? MediaSource { get; private set; }

    private void WaitForAttribution(AlmaxConfigNode settings)
    {
        if (attribution != null)
        {
            attribution.AttributionProviderStarted -= AttributionInit;
            attribution.ConversionDataReceived -= SetMediaSource;
            attribution.ConversionDataFailed -= ConversionDataFailed;
        }

        attribution = Core.GetService<IAttributionService>();
        if (attribution is { IsAttributionProviderStarted: false })
            attribution.AttributionProviderStarted += AttributionInit;
        else
            AttributionInit();

        if (attribution == null || !settings.enableSegmentationByMediaSource)
            MediaSourceDetected();
        else if (attribution.ConversionDataStatus != ConversionStatus.Unspecified)
            SetMediaSource(attribution.ConversionData);
        else
        {
            attribution.ConversionDataReceived += SetMediaSource;
            attribution.ConversionDataFailed += ConversionDataFailed;
        }
    }

    private void AttributionInit()
    {
        attributionKnown = true;
        if (attribution != null)
            AlMaxSdk.SetUserId(attribution.UniqueDeviceId);
        InitializeIfReady();
    }

    private void ConversionDataFailed(string error) => SetMediaSource(attribution!.ConversionData);

    private void SetMediaSource(IReadOnlyDictionary<string, object?>? data)
    {
        attribution!.ConversionDataReceived -= SetMediaSource;
        attribution.ConversionDataFailed -= ConversionDataFailed;
        if (data?.GetValueOrDefault("af_status") is "Non-organic" && data.GetValueOrDefault("media_source") is { } source)
        {
            MediaSource = source.ToString();
        }

        MediaSourceDetected();
    }

    private void MediaSourceDetected()
    {
        mediaSourceDetected = true;
        InitializeIfReady();
    }
}
