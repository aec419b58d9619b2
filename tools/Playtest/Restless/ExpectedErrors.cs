namespace Driftrow.Playtest.Restless;

/// <summary>Logged errors that do not fail a run, because its simulated backend failure or late remote values cause them.</summary>
internal static class ExpectedErrors
{
    private static readonly string[] failedRequestMessages =
    [
        "Failure during fetching config",
        "Cannot connect to config",
        "Exception occured while querying for ads",
        "Could not download asset",
        "Cross Promo failed with id",
        "Failed to get response from server",
        "No further attempts will be made",
        "This failure is eligible for retry attempts",
        "No retry attempts will be made",
        "Request failed due to",
        "Exception during impression tracking",
        "Play Games server code Login Failed",
        "Download error: Download failed",
        "Installer api returned a response with status",
        "No response from installer backend",
        "No ad to show",
    ];

    private static readonly string[] lateRemoteValueMessages = ["Failed to load Remote Configs in time", "from remote config"];

    public static bool Contains(RestlessRun run, string error) =>
        // The tester panel logs the body of a failed response, which is empty here.
        (run.Failure != BackendFailure.None && (error == "" || failedRequestMessages.Any(error.Contains)))
        || (run.RemoteValueDelay != null && lateRemoteValueMessages.Any(error.Contains));
}
