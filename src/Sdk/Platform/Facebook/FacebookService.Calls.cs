/*
 * Puts a check that the plug-in has started in front of what the game asks of it. Logins,
 * purchases, graph requests, shares and invitations go to FacebookPlugin or, before the start, are
 * dropped with a warning and without running their callbacks. App events go through SendOrQueue,
 * which keeps early ones in eventsQueue until OnInitComplete sends them. JSON responses are
 * wrapped in a result type before they reach the caller.
 */
using System.Runtime.CompilerServices;
using Driftrow.Engine.Web;

namespace Norvella.Facebook;

// The operations that need a started plug-in.
public sealed partial class FacebookService
{
    private readonly Queue<FbEvent> eventsQueue = new();

    public void FacebookLogin(IEnumerable<string> permissions, Action<ILoginResult>? callback) =>
        FacebookLogin(permissions, readPermission: true, callback);

    public void FacebookLogin(IEnumerable<string> permissions, bool readPermission, Action<ILoginResult>? callback)
    {
        // IsLoggedIn is read when the response arrives, so the result carries the state after the
        // attempt, not the one before it.
        if (CheckInitialized())
            FacebookPlugin.LogIn([.. permissions], readPermission, response => callback?.Invoke(new LoginResult(response, IsLoggedIn)));
    }

    public void FacebookLogout()
    {
        if (CheckInitialized())
            FacebookPlugin.LogOut();
    }

    public void LogEvent(string eventName) => SendOrQueue(eventName, null, null);

    /// <summary>
    /// Copies the parameters, since the event may wait in the queue while the caller goes on
    /// changing its dictionary.
    /// </summary>
    public void LogEvent(string eventName, float? valueToSum, IReadOnlyDictionary<string, object?>? parameters) =>
        SendOrQueue(eventName, valueToSum, parameters?.ToDictionary());

    public void LogPurchase(float amount, string currency) => LogPurchase(amount, currency, null);

    public void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, object?>? parameters)
    {
        if (CheckInitialized())
            FacebookPlugin.LogPurchase(amount, currency, parameters);
    }

    public void LogLevelEvent(int level) => SendOrQueue("fb_mobile_level_achieved", null, new() { ["fb_level"] = level });

    /// <summary>
    /// Success is sent as a number: true becomes 1 and false becomes 0.
    /// </summary>
    public void LogCompletedTutorial(string contentId, bool success) =>
        SendOrQueue("fb_mobile_tutorial_completion", null, new() { ["fb_content_id"] = contentId, ["fb_success"] = success ? 1 : 0 });

    public void LogSpentCreditsEvent(string contentId, string contentType, float total) =>
        SendOrQueue("fb_mobile_spent_credits", total, new() { ["fb_content_id"] = contentId, ["fb_content_type"] = contentType });

    public void GraphApiCall(string query, HttpMethod method, Action<IGraphApiResult>? callback) =>
        GraphApiCall(query, method, new WebForm(), callback);

    public void GraphApiCall(string query, HttpMethod method, WebForm form, Action<IGraphApiResult>? callback) =>
        SendGraphRequest(query, method, form.Fields, callback);

    public void GraphApiCall(
        string query,
        HttpMethod method,
        IReadOnlyDictionary<string, string> formFields,
        Action<IGraphApiResult>? callback
    ) => SendGraphRequest(query, method, formFields, callback);

    public void ShareLink(Uri link, Action<IShareResult>? callback)
    {
        if (CheckInitialized())
            FacebookPlugin.ShareLink(
                link,
                title: "",
                description: "",
                photo: null,
                response => callback?.Invoke(new ShareResult(response))
            );
    }

    public void Invite(string message, Action<IInviteResult>? callback)
    {
        if (CheckInitialized())
            FacebookPlugin.AppRequest(message, response => callback?.Invoke(new InviteResult(response)));
    }

    private void SendGraphRequest(
        string query,
        HttpMethod method,
        IEnumerable<KeyValuePair<string, string>> form,
        Action<IGraphApiResult>? callback
    )
    {
        // Names the public method, because the default would put SendGraphRequest in the warning.
        if (CheckInitialized(nameof(GraphApiCall)))
            FacebookPlugin.GraphRequest(query, method, form, response => callback?.Invoke(new GraphApiResult(response)));
    }

    /// <summary>
    /// The compiler fills operation with the name of the calling method. A LogLevelEvent(5) that
    /// comes too early is thus reported under that name, and queued with fb_level 5.
    /// </summary>
    private void SendOrQueue(
        string eventName,
        float? value,
        Dictionary<string, object?>? parameters,
        [CallerMemberName] string operation = ""
    )
    {
        var appEvent = new FbEvent(eventName, parameters, value);
        if (CheckInitialized(operation))
            FacebookPlugin.LogAppEvent(appEvent);
        else
            eventsQueue.Enqueue(appEvent);
    }

    /// <summary>
    /// Returns false after logging a warning; whether the operation is then dropped or queued is up
    /// to the caller.
    /// </summary>
    private bool CheckInitialized([CallerMemberName] string operation = "")
    {
        if (IsSdkInitialized)
            return true;
        Log.WarningFormat("{0} :: {1} :: {2}", nameof(FacebookService), operation, FacebookNotInitializedMessage);
        return false;
    }
}
