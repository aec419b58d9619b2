/*
 * Stands in for a social network's native plug-in, driven by the phone's settings. Init stores the
 * view listener and later marks the plug-in as initialized. App events, including activation and
 * purchases, pass through LogAppEvent and its consent check, while logins, shares and requests are
 * recorded regardless of that. Logins, shares and app requests run from BeginView to EndView,
 * which sends the reply after the delay. A successful login sets isLoggedIn in GrantTokens, and
 * graph requests need that flag.
 */
using System.Globalization;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Json;
using Driftrow.Engine.Native;
using static Driftrow.StandIns.Accounts.NativeResults;

namespace Driftrow.StandIns.Accounts;

/// <summary>
/// Simulates the social network's plug-in. App events are recorded only while automatic logging, which follows consent, is on. Logins and
/// requests are answered with "error", "cancelled" or "result", and one for the profile picture with "picture".
/// </summary>
public sealed class SocialNetwork
{
    private const string Service = "social";
    private const int TokenLifetimeDays = 60;
    private const int PictureSize = 50;

    private static readonly string[] friends = ["friend-1", "friend-2"];

    private readonly Phone phone;
    private readonly PhoneStorage storage;
    /// <summary>
    /// Null until Init is called. Until then BeginView and EndView skip the notification, but the
    /// replies are still sent.
    /// </summary>
    private NativeListener? viewListener;
    private bool isInitialized;
    /// <summary>
    /// Kept in memory only: GrantTokens sets it, LogOut clears it, and a new instance starts logged
    /// out.
    /// </summary>
    private bool isLoggedIn;

    internal SocialNetwork(Phone phone, PhoneStorage storage)
    {
        this.phone = phone;
        this.storage = storage;
    }

    /// <summary>
    /// Starts as false, so app events are dropped until the app turns logging on.
    /// </summary>
    public bool IsAutoLoggingEnabled { get; private set; }

    /// <summary>Null until the app has set it.</summary>
    public bool? IsAdvertiserTrackingEnabled { get; private set; }

    /// <summary>Null until the app has set them.</summary>
    public IReadOnlyList<string>? DataProcessingOptions { get; private set; }

    /// <summary>Shows the login dialog, on the main thread. The default handler confirms without showing anything.</summary>
    public Action<SignInDialog> SignInView { get; set; } = dialog => dialog.Confirm();

    private PhoneSettings.AccountSettings Settings => phone.Settings.socialNetwork;

    public bool IsInitialized() => isInitialized;

    /// <exception cref="ArgumentException">The app id or the client token is missing.</exception>
    public void Init(
        string? appId,
        string? clientToken,
        IReadOnlyDictionary<string, object?> options,
        NativeListener newViewListener,
        NativeListener completed
    )
    {
        // Both checks throw within the call, before anything changes, so a failed Init keeps the
        // previous view listener and sends no reply.
        ArgumentException.ThrowIfNullOrEmpty(appId);
        ArgumentException.ThrowIfNullOrEmpty(clientToken);
        // Takes effect at once, before initialization completes. A second Init replaces the
        // listener.
        viewListener = newViewListener;
        // Set the flag and reply in one main-thread step, so that no event is logged before the app has applied its consents.
        NativeReply.After(
            Settings.delaySeconds,
            () =>
                MainThread.Post(() =>
                {
                    // Set before the reply, so that IsInitialized() is already true inside the
                    // app's callback.
                    isInitialized = true;
                    completed.Send(Object());
                })
        );
    }

    public void SetDataProcessingOptions(IReadOnlyList<string> options) => DataProcessingOptions = options;

    public void SetAutoLogAppEventsEnabled(bool isEnabled) => IsAutoLoggingEnabled = isEnabled;

    public void SetAdvertiserTrackingEnabled(bool isEnabled) => IsAdvertiserTrackingEnabled = isEnabled;

    public void ActivateApp() => LogAppEvent("activate_app", null, null);

    public void LogAppEvent(string name, float? valueToSum, IReadOnlyDictionary<string, object?>? parameters)
    {
        // Events logged while this is off are discarded, not queued, so turning logging on later
        // does not bring them back.
        if (!IsAutoLoggingEnabled)
            return;
        var values = Object(parameters?.Select(p => (p.Key, ToNode(p.Value))) ?? []);
        // Written after the parameters, so the amount takes the place of a parameter that is also
        // named "value".
        if (valueToSum is { } value)
            values["value"] = value;
        phone.Events.Add(Service, name, values);
    }

    /// <summary>
    /// Copies the parameters, so the caller's dictionary is not changed and null becomes an empty
    /// one. The currency argument replaces a "currency" entry in the parameters, and the amount
    /// ends up under "value".
    /// </summary>
    public void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, object?>? parameters) =>
        LogAppEvent(
            "purchase",
            amount,
            new Dictionary<string, object?>(parameters ?? new Dictionary<string, object?>()) { ["currency"] = currency }
        );

    public bool IsLoggedIn() => isLoggedIn;

    public void LogInWithReadPermissions(IReadOnlyList<string> permissions, NativeListener listener) =>
        LogIn("read", permissions, "The game will see your name and picture.", listener);

    public void LogInWithPublishPermissions(IReadOnlyList<string> permissions, NativeListener listener) =>
        LogIn("publish", permissions, "The game may post for you.", listener);

    public void LogOut()
    {
        isLoggedIn = false;
        phone.Events.Add(Service, "logout");
    }

    /// <summary>Supports GET for the paths "me", "me/friends" and "me/picture". Other methods succeed for any path.</summary>
    public void GraphRequest(string query, string method, IEnumerable<KeyValuePair<string, string>> form, NativeListener listener)
    {
        // Record only the path and the field names: the query string and the form values may contain tokens.
        var path = query.Split('?')[0].Trim('/');
        phone.Events.Add(
            Service,
            "graph_request",
            Object(("path", path), ("method", method), ("fields", StringArray(form.Select(field => field.Key))))
        );
        // Both the error and the response are evaluated before the delay, so later changes to the
        // login or the settings do not affect this reply.
        listener.SendAfter(
            Settings.delaySeconds,
            Settings.error.Length > 0 ? Object(("error", Settings.error)) : BuildGraphResponse(path, method)
        );
    }

    public void ShareLink(string link, string title, string description, string? photo, NativeListener listener)
    {
        phone.Events.Add(Service, "share_link", Object(("link", Redactor.Clean(link))));
        BeginView();
        // Whether the player cancels is decided here, before the delay. The post id is created
        // only if the share succeeds.
        EndView(listener, !Settings.playerCancels, () => Object(("post_id", NewId())));
    }

    public void AppRequest(string message, NativeListener listener)
    {
        phone.Events.Add(Service, "app_request", Object(("message", message)));
        BeginView();
        EndView(listener, !Settings.playerCancels, () => Object(("request", NewId()), ("to", StringArray(friends))));
    }

    /// <summary>
    /// Keeps flags and numbers as JSON values instead of text. An int is widened to long so that
    /// both integer types share one conversion; other types, such as decimal or an enum, become
    /// strings.
    /// </summary>
    private static JsonNode? ToNode(object? value) =>
        value switch
        {
            null => null,
            bool flag => (JsonNode)flag,
            int or long => (JsonNode)Convert.ToInt64(value, CultureInfo.InvariantCulture),
            float number => (JsonNode)number,
            double number => (JsonNode)number,
            _ => (JsonNode)$"{value}",
        };

    private void LogIn(string kind, IReadOnlyList<string> permissions, string purpose, NativeListener listener)
    {
        phone.Events.Add(Service, "login", Object(("kind", kind), ("permissions", StringArray(permissions))));
        BeginView();
        var dialog = new SignInDialog("Social Network", Settings.playerName, purpose);
        // Must be attached before the dialog is cancelled or shown below, since Cancel raises
        // Closed immediately and the listener would otherwise get no reply.
        dialog.Closed += isConfirmed => EndView(listener, isConfirmed, () => GrantTokens(permissions));
        // A configured cancel or error skips the view. Both close the dialog as not confirmed, and
        // EndView then tells them apart by checking the error.
        if (Settings.playerCancels || Settings.error.Length > 0)
            dialog.Cancel();
        else
            dialog.Show(SignInView);
    }

    /// <summary>
    /// Called by EndView at the time of the reply, so IsLoggedIn() stays false during the delay of
    /// a first login. The expiry counts from that moment: 60 days add 5,184,000 seconds to the Unix
    /// time.
    /// </summary>
    private JsonNode GrantTokens(IReadOnlyList<string> permissions)
    {
        isLoggedIn = true;
        return Object(
            ("user_id", storage.PlayerId),
            ("access_token", NewId()),
            ("authentication_token", NewId()),
            ("expires_at", Clock.NowWithOffset.AddDays(TokenLifetimeDays).ToUnixTimeSeconds()),
            ("permissions", StringArray(permissions))
        );
    }

    /// <summary>
    /// Cases are tried from top to bottom: a logged-out user gets an error for any request, then a
    /// method other than "GET" succeeds without looking at the path. The picture is returned under
    /// "picture", not "result", so a listener must handle that key separately.
    /// </summary>
    private JsonNode BuildGraphResponse(string path, string method) =>
        (path, method) switch
        {
            _ when !isLoggedIn => Object(("error", "The request needs a logged-in user.")),
            (_, not "GET") => Object(("result", Object(("success", true)))),
            ("me", _) => Object(("result", Object(("id", storage.PlayerId), ("name", Settings.playerName)))),
            ("me/friends", _) => Object(("result", StringArray(friends))),
            ("me/picture", _) => Object(("picture", ProfilePicture())),
            _ => Object(("error", $"Unknown path '{path}'.")),
        };

    /// <summary>
    /// Makes a PNG of 50 by 50 pixels, 2,500 in a single colour, and encodes it as Base64 so that
    /// it fits in a JSON string.
    /// </summary>
    private static string ProfilePicture() =>
        Convert.ToBase64String(
            new Texture(PictureSize, PictureSize, [.. Enumerable.Repeat(Color.Hex(0x2A9DC4).Packed, PictureSize * PictureSize)]).EncodePng()
        );

    private void BeginView() => viewListener?.Send(Object(("isShown", true)));

    /// <summary>
    /// The shared end of logins, shares and app requests. It sends the listener one of three
    /// replies, with an error taking precedence over the player's choice.
    /// </summary>
    private void EndView(NativeListener listener, bool isConfirmed, Func<JsonNode> makeResult) =>
        NativeReply.After(
            Settings.delaySeconds,
            () =>
            {
                // Sent before the reply, so that the app knows the view is gone when it handles
                // the outcome.
                viewListener?.Send(Object(("isShown", false)));
                // Read after the delay, so an error configured while the view is open still makes
                // the request fail, and makeResult does not run.
                if (Settings.error.Length > 0)
                    listener.Send(Object(("error", Settings.error)));
                else
                    listener.Send(isConfirmed ? Object(("result", makeResult())) : Object(("cancelled", true)));
            }
        );

    private static string NewId() => Guid.NewGuid().ToString("N");
}
