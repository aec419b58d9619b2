namespace Driftrow.Playtest.Restless;

/// <summary>The error lines that are no fault in a run, because they report what the run provokes.</summary>
internal static class ExpectedErrors
{
    private static readonly string[] OfFailedRequests =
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
    ];

    public static bool Contains(RestlessRun run, string error) =>
        run.Trouble != BackendTrouble.None && OfFailedRequests.Any(error.Contains);
}
