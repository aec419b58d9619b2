using Driftrow.Engine;
using Driftrow.Engine.Native;
using Norvella.Utility;

namespace Norvella.GameServices;

/// <summary>
/// Calls the native game services plug-in, and works without the SDK's services. Callbacks run on the main thread; if the plug-in is
/// missing, calls throw <see cref="NativeException"/>.
/// </summary>
public static class PlayGamesPlugin
{
    private const string ClassName = "PlayGames";

    public static bool IsAvailable => NativeBridge.Has(ClassName);

    public static bool IsAuthenticated => IsAvailable && Call<bool>("isAuthenticated");

    public static string DisplayName => Call<string>("getDisplayName") ?? "";

    public static string UserId => Call<string>("getUserId") ?? "";

    public static void Activate() => Call("activate");

    public static void SetDebugLogEnabled(bool isEnabled) => Call("setDebugLogEnabled", isEnabled);

    /// <summary>Signs in without showing anything.</summary>
    public static void Authenticate(Action<SignInStatus> callback) => Call("authenticate", StatusCallback(callback));

    /// <summary>Opens the platform's sign-in screen.</summary>
    public static void ManuallyAuthenticate(Action<SignInStatus> callback) => Call("manuallyAuthenticate", StatusCallback(callback));

    /// <param name="forceRefreshToken">Whether the server gets a refresh token when it redeems the code.</param>
    /// <param name="callback">Receives the server auth code, which is a secret; empty after a failure.</param>
    public static void RequestServerSideAccess(bool forceRefreshToken, Action<string> callback) =>
        Call("requestServerSideAccess", forceRefreshToken, new NativeCallback(result => callback(result["code"]?.AsText ?? "")));

    public static void LoadAchievements(Action<IReadOnlyList<(string Id, bool IsCompleted)>> callback) =>
        Call(
            "loadAchievements",
            new NativeCallback(result => callback([.. result.Select(item => (item!["id"]!.AsText, item["completed"]!.AsBool))]))
        );

    public static void ReportProgress(string achievementId, double percent, Action<bool> callback) =>
        Call("reportProgress", achievementId, percent, SuccessCallback(callback));

    public static void ReportScore(long score, string leaderboardId, Action<bool> callback) =>
        Call("reportScore", score, leaderboardId, SuccessCallback(callback));

    public static void ShowAchievements() => Call("showAchievements");

    public static void ShowLeaderboard(string leaderboardId) => Call("showLeaderboard", leaderboardId);

    public static void ShowAllLeaderboards() => Call("showAllLeaderboards");

    private static NativeCallback StatusCallback(Action<SignInStatus> callback) =>
        new(result =>
            callback(Enum.TryParse<SignInStatus>(result["status"]?.AsText, out var status) ? status : SignInStatus.InternalError)
        );

    private static NativeCallback SuccessCallback(Action<bool> callback) => new(result => callback(result["success"]?.AsBool ?? false));

    private static void Call(string method, params object?[] arguments) => Call<object>(method, arguments);

    private static T? Call<T>(string method, params object?[] arguments)
    {
        using var plugin = NativeBridge.Open(ClassName);
        return plugin.Call<T>(method, arguments);
    }
}
