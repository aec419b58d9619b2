using Driftrow.Engine.Web;

namespace Norvella.Facebook;

/// <summary>
/// The social network's app events, login and sharing. Until its plug-in has started, app events are queued; every other
/// call is dropped with a warning, and its callback is never called.
/// </summary>
[ServiceIdentifyingType]
public interface IFacebookService : ICoreService
{
    event Action? SdkInitialized;

    /// <summary>The plug-in's own view is about to cover the game.</summary>
    event Action? ViewWillShow;

    event Action? ViewClosed;

    bool IsSdkInitialized { get; }

    bool IsLoggedIn { get; }

    void InitializeSdk();

    void FacebookLogin(IEnumerable<string> permissions, Action<ILoginResult>? callback);

    /// <param name="permissions">Names from <see cref="FacebookLoginPermissions"/>.</param>
    /// <param name="readPermission">True asks for read permissions, false for publish permissions.</param>
    /// <param name="callback">Receives the outcome.</param>
    void FacebookLogin(IEnumerable<string> permissions, bool readPermission, Action<ILoginResult>? callback);

    void FacebookLogout();

    void LogEvent(string eventName);

    void LogEvent(string eventName, float? valueToSum, IReadOnlyDictionary<string, object?>? parameters);

    void LogPurchase(float amount, string currency);

    void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, object?>? parameters);

    void LogLevelEvent(int level);

    void LogCompletedTutorial(string contentId, bool success);

    void LogSpentCreditsEvent(string contentId, string contentType, float total);

    void GraphApiCall(string query, HttpMethod method, Action<IGraphApiResult>? callback);

    void GraphApiCall(string query, HttpMethod method, WebForm form, Action<IGraphApiResult>? callback);

    void GraphApiCall(string query, HttpMethod method, IReadOnlyDictionary<string, string> formFields, Action<IGraphApiResult>? callback);

    void ShareLink(Uri link, Action<IShareResult>? callback);

    void Invite(string message, Action<IInviteResult>? callback);
}
