namespace Driftrow.Playtest.Restless;

/// <summary>Logged errors that do not fail a run, because the run's simulated backend failure causes them.</summary>
internal static class ExpectedErrors
{
    private static readonly string[] FailedRequestMessages =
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
        run.Failure != BackendFailure.None && FailedRequestMessages.Any(error.Contains);
}
