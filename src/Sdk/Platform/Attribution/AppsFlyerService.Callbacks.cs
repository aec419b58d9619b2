/*
 * Turns the listener's callbacks into stored state and public events. Conversion data arrives as
 * JSON and is parsed here, while a deep link arrives already parsed. The state is written before
 * the event is raised, so a handler can read the properties, and code that subscribes too late can
 * still find the result there.
 */
using Driftrow.Engine;

namespace Norvella.Attribution.AppsFlyer;

// Handles the provider's conversion data and deep link callbacks.
public sealed partial class AppsFlyerService
{
    public event Action<IReadOnlyDictionary<string, object?>>? ConversionDataReceived;

    public event Action<string>? ConversionDataFailed;

    public event Action<IReadOnlyDictionary<string, object?>>? DeepLinkDataReceived;

    public event Action<string>? DeepLinkDataFailed;

    /// <summary>
    /// Read from shared state, so an instance created after a restart of the SDK still reports
    /// results delivered before it.
    /// </summary>
    public ConversionStatus ConversionDataStatus => State.ConversionDataStatus;

    public IReadOnlyDictionary<string, object?>? ConversionData => State.ConversionData;

    public DeepLinkStatus DeepLinkDataStatus => State.DeepLinkDataStatus;

    public IReadOnlyDictionary<string, object?>? DeepLinkData => State.DeepLinkData;

    private void OnConversionDataSuccess(string text)
    {
        LogStep(nameof(OnConversionDataSuccess), $"conversionData={text}");
        var failure = "";
        try
        {
            // The assignment is skipped when parsing throws, which leaves the previous dictionary
            // in place.
            State.ConversionData = AppsFlyerSdk.CallbackStringToDictionary(text);
        }
        catch (FormatException error)
        {
            failure = error.Message;
            Log.WarningFormat(
                "{0} :: {1} :: Exception while parsing conversion data={2}",
                nameof(AppsFlyerService),
                nameof(OnConversionDataSuccess),
                failure
            );
        }

        // If parsing failed, data from an earlier callback is still used.
        if (State.ConversionData is not { } data)
        {
            // Reached when bad text arrives and no earlier callback delivered data. With earlier
            // data, the same bad text ends in Received.
            FailConversion(failure);
            return;
        }

        State.ConversionDataStatus = ConversionStatus.Received;
        Guard.Raise(ConversionDataReceived, data);
    }

    private void OnConversionDataFail(string error)
    {
        LogStep(nameof(OnConversionDataFail), $"error={error}");
        FailConversion(error);
    }

    /// <summary>
    /// Leaves ConversionData as it is, so the status can be Failed while an earlier dictionary is
    /// still there.
    /// </summary>
    private void FailConversion(string error)
    {
        State.ConversionDataStatus = ConversionStatus.Failed;
        Guard.Raise(ConversionDataFailed, error);
    }

    private void OnDeepLink(DeepLinkEvent link)
    {
        State.DeepLinkDataStatus = link.Status;
        switch (link.Status)
        {
            case DeepLinkStatus.Found:
                // DeepLinkData is written in this case alone: after a later NotFound it still
                // holds the last link found, so read the status along with it.
                State.DeepLinkData = link.Values;
                Guard.Raise(DeepLinkDataReceived, link.Values);
                break;
            case DeepLinkStatus.NotFound:
                Guard.Raise(DeepLinkDataFailed, "Deep link not found");
                break;
            default:
                Guard.Raise(DeepLinkDataFailed, $"Deep link Error:  {link.Error}");
                break;
        }
    }
}
