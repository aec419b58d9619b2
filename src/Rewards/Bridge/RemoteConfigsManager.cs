using KyrraSDK.Interfaces;

namespace KyrraSDK.Bridge;

/// <summary>Forwards to the game's remote config handler and decides whether this version is under store review.</summary>
public static class RemoteConfigsManager
{
    private static readonly PerHost<IFirebaseManager> firebaseManager = new();

    public static void AssignHandler(IFirebaseManager firebaseHandler)
    {
        firebaseManager.Value = firebaseHandler;
        GetReviewMode();
    }

    /// <summary>Sets <see cref="KyrraSettings.reviewMode"/>, retrying every second until the remote config has arrived.</summary>
    public static void GetReviewMode()
    {
        var handler = KyrraSettings.Analytics;
        if (!handler.IsRemoteConfigReady() || handler.GetRemoteParameter("REVIEW_MODE") is not (true, var value))
        {
            CInvoker.InvokeDelayed(GetReviewMode, 1);
            return;
        }

        KyrraSettings.reviewMode = IsUnderReview(value) ?? KyrraSettings.reviewMode;
    }

    /// <summary>Whether the app's version is at or above the reviewed one; null when either is not a version number.</summary>
    public static bool? IsUnderReview(string reviewedVersion) =>
        Version.TryParse(reviewedVersion, out var reviewed) && Version.TryParse(AppInfo.Version, out var own) ? own >= reviewed : null;

    public static void FetchRemoteValues() => firebaseManager.Value.FetchRemoteValues();

    public static (bool found, string value) GetRemoteParameter(string key) => firebaseManager.Value.GetRemoteParameter(key);

    public static bool IsRemoteConfigReady() => firebaseManager.Value.IsRemoteConfigReady();
}
