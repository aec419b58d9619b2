using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Web;
using Norvella.Serialization.Json;
using Norvella.WebConfigurator.Payload;

namespace Norvella.WebConfigurator;

/// <summary>Posts a diff request. Callbacks get (true, diff) or (false, message), on the main thread.</summary>
public sealed class ConfigDiffDownload
{
    private const string SeedPrefsKey = "playerSeed";

    private Action<bool, string?>? pendingCallback;

    /// <summary>Raised with the web call of each successful download, before the download's callback.</summary>
    public event Action<WebCall>? ResponseReceived;

    public void SendGetDiffRequest(
        string versionConfigUuid,
        WebRequestConfiguration configuration,
        bool hasConsent,
        bool isEditor,
        Dictionary<string, object> parameters,
        Action<bool, string?> callback
    )
    {
        var payload = new GetDiffByVersionConfigRequestPayload
        {
            versionConfigUuid = versionConfigUuid,
            hasConsent = hasConsent,
            isEditor = isEditor,
        };
        SendGetDiffRequest(
            payload,
            configuration.requestUrl,
            configuration.getDiffEndpoint,
            configuration.timeoutSeconds,
            parameters,
            callback
        );
    }

    public void SendGetDiffRequest(
        WebRequestConfiguration configuration,
        string? applicationId,
        string platformName,
        string? versionName,
        bool hasConsent,
        bool isEditor,
        Dictionary<string, object> parameters,
        Action<bool, string?> callback
    )
    {
        if (!WebConfiguratorConfigNode.PlatformNamesMappings.TryGetValue(platformName, out var platformId))
        {
            Log.ErrorFormat("Cannot download config diff. Platform '{0}' is not supported", platformName);
            callback(false, "Unsupported platform");
            return;
        }

        var payload = new GetDiffByVersionNameRequestPayload
        {
            applicationId = applicationId,
            platformId = platformId,
            version = versionName,
            hasConsent = hasConsent,
            isEditor = isEditor,
        };
        SendGetDiffRequest(
            payload,
            configuration.requestUrl,
            configuration.getDiffByNameEndpoint,
            configuration.timeoutSeconds,
            parameters,
            callback
        );
    }

    public void SendGetDiffRequest(
        GetDiffRequestPayload payload,
        string requestUrl,
        string endpoint,
        int timeoutSeconds,
        Dictionary<string, object> parameters,
        Action<bool, string?> callback
    )
    {
        pendingCallback += callback;
        var diffInfo = RemoteDiffConfigNode.Current;
        if (!Preferences.Has(SeedPrefsKey))
            Preferences.SetFloat(SeedPrefsKey, Chance.Value);
        payload.playerSeed = Preferences.GetFloat(SeedPrefsKey);
        payload.experimentInfo = new ExperimentInfo { experimentUuid = diffInfo.experimentUuid, experimentDiffUuid = diffInfo.diffUuid };
        payload.parameters = parameters;
        var call = WebCall.Post(requestUrl + endpoint, Json.SerializeToString(payload));
        // A timeout of 0 means none. It must not fail every request, or a patch that set it could never be reverted.
        if (timeoutSeconds > 0)
            call.Timeout = TimeSpan.FromSeconds(timeoutSeconds);
        call.Ended = () => MainThread.Post(() => OnCompleted(call));
        call.Send();
    }

    /// <returns>Null if the response is a diff or empty.</returns>
    private static string? FindError(WebCall call, string text)
    {
        if (call.Result != WebResult.Success)
            return call.Error;
        // "Not modified" and unfollowed redirects count as successful calls.
        if (call.Status is < 200 or >= 300)
            return $"HTTP {call.Status}";
        if (text.Length == 0)
            return null;
        // A public network may answer with its login page.
        if (!text.TrimStart().StartsWith('{'))
            return "The response is not a JSON object.";
        try
        {
            _ = Json.GetPropertyTreeFromJson(text);
            return null;
        }
        catch (InvalidJsonFormatException error)
        {
            return error.Message;
        }
    }

    private void OnCompleted(WebCall call)
    {
        var callback = pendingCallback;
        pendingCallback = null;
        using var reader = new StreamReader(new MemoryStream(call.Bytes), detectEncodingFromByteOrderMarks: true);
        var text = reader.ReadToEnd();
        if (FindError(call, text) is not { } error)
        {
            Guard.Raise(ResponseReceived, call);
            Guard.Raise(callback, true, text);
            return;
        }

        var message = $"Failure during fetching config from '{call.Address}'. Error: '{error}'\nResponse: '{text}'";
        Log.Error(message);
        Guard.Raise(callback, false, message);
    }
}
