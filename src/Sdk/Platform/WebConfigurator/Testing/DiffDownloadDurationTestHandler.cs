using System.Globalization;
using Driftrow.Engine.Web;
using Norvella.Firebase;
using Norvella.Serialization.Json;
using Norvella.Web;

namespace Norvella.WebConfigurator.Testing;

/// <summary>Sends a diff's modification time back to the service, which uses it to measure how long the diff took to arrive.</summary>
public sealed class DiffDownloadDurationTestHandler
{
    private RemoteDiffConfigNode? diffInfo;
    private DiffResponse? latest;

    /// <summary>Sends the report if the remote flag "SEND_TIME_DIFF" is on.</summary>
    /// <param name="request">The request whose response carried the diff.</param>
    public void TrySendDiffDownloadReport(WebRequest request) => TrySend(new DiffResponse(request.GetResponseHeader));

    /// <inheritdoc cref="TrySendDiffDownloadReport(WebRequest)"/>
    public void TrySendDiffDownloadReport(WebCall request) =>
        TrySend(new DiffResponse(header => request.ResponseHeaders.GetValueOrDefault(header)));

    /// <summary>Reports now if a diff has been applied already, and at every later change of "diffInfo".</summary>
    /// <param name="request">The request whose response carried the diff.</param>
    public void SendDiffDownloadReport(WebRequest request) => Send(new DiffResponse(request.GetResponseHeader));

    /// <inheritdoc cref="SendDiffDownloadReport(WebRequest)"/>
    public void SendDiffDownloadReport(WebCall request) =>
        Send(new DiffResponse(header => request.ResponseHeaders.GetValueOrDefault(header)));

    private static void OnExecuted(WebRequest report)
    {
        if (report.Response is not { code: > 0 } response)
            Log.Error("TIME DIFF Failed to get response from server");
        else if (!response.success)
            Log.ErrorFormat("TIME DIFF Failure during fetching config from {0}.\nError: {1}", report.Url, response.message);
    }

    private void TrySend(DiffResponse response)
    {
        // Set now: the new diff is applied before the flag is fetched, and must not be reported with the previous diff's timestamp.
        latest = response;
        Core.GetService<IFirebaseRemoteConfigService>()?.FetchRemoteConfig(OnFetched, failCallback: null);

        void OnFetched(IReadOnlyDictionary<string, string> values)
        {
            if (values.GetFlag("SEND_TIME_DIFF"))
                Send(response);
        }
    }

    private void Send(DiffResponse response)
    {
        latest = response;
        if (diffInfo == null)
        {
            diffInfo = RemoteDiffConfigNode.Current;
            diffInfo.UpdatedExternally += Report;
        }

        if (!response.IsReported && Core.GetService<WebConfiguratorService>() is { HasAppliedConfigDiff: true })
            Report();
    }

    private void Report()
    {
        latest!.IsReported = true;
        string[] formats = ["M/d/yyyy H:m:s", "M/d/yyyy H:m"];
        var timeStamp = latest.ModificationTimeStamp;
        if (!DateTime.TryParseExact(timeStamp, formats, CultureInfo.InvariantCulture, DateTimeStyles.None, out var modificationTime))
            return;
        var payload = JsonPayload.CreatePostFromObject(new TimeDiffPayload { modificationTimeStamp = modificationTime });
        var url =
            $"{WebConfiguratorConfigNode.Current.webRequestConfiguration.requestUrl}"
            + $"test/upload-time-diff/{Uri.EscapeDataString(diffInfo!.diffUuid ?? "")}";
        var report = new WebRequest(url, payload) { DispatchEventsInMainThread = true };
        Log.Info("Payload " + payload.Payload);
        report.Send(() => OnExecuted(report));
    }

    /// <summary>The response that carried a diff.</summary>
    private sealed class DiffResponse(Func<string, string?> readHeader)
    {
        public bool IsReported { get; set; }

        public string? ModificationTimeStamp => readHeader(nameof(ModificationTimeStamp));
    }
}
