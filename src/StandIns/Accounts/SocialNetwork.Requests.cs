/*
 * Answers logins, graph requests, shares and app requests as a social network would, with outcomes
 * taken from the settings. Each call first records an event. Logins, shares and app requests then
 * report a view as shown through BeginView and finish in EndView, which hides it and sends the
 * reply after the delay. Only a login uses a SignInDialog, and its success runs GrantTokens, which
 * sets the isLoggedIn flag that graph requests depend on.
 */
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Json;
using Driftrow.Engine.Native;
using static Driftrow.StandIns.Accounts.NativeResults;

namespace Driftrow.StandIns.Accounts;

// Login and requests. Each reply contains "error", "cancelled" or "result".
public sealed partial class SocialNetwork
{
    private const int TokenLifetimeDays = 60;
    private const int PictureSize = 50;

    private static readonly string[] Friends = ["friend-1", "friend-2"];

    /// <summary>
    /// Set by GrantTokens and cleared by LogOut. It is not saved, so a new instance starts logged
    /// out.
    /// </summary>
    private bool isLoggedIn;

    /// <summary>Shows the login dialog, on the main thread. The default handler confirms without showing anything.</summary>
    public Action<SignInDialog> SignInView { get; set; } = dialog => dialog.Confirm();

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
        // The response is an argument, so it is built before the delay: a logout while the reply
        // is pending does not change it.
        listener.SendAfter(
            Settings.delaySeconds,
            Settings.error.Length > 0 ? Object(("error", Settings.error)) : BuildGraphResponse(path, method)
        );
    }

    public void ShareLink(string link, string title, string description, string? photo, NativeListener listener)
    {
        phone.Events.Add(Service, "share_link", Object(("link", Redactor.Clean(link))));
        BeginView();
        // The player's choice is read now, but a configured error is read when the delay ends and
        // takes precedence. No login is required.
        EndView(listener, !Settings.playerCancels, () => Object(("post_id", NewId())));
    }

    public void AppRequest(string message, NativeListener listener)
    {
        phone.Events.Add(Service, "app_request", Object(("message", message)));
        BeginView();
        EndView(listener, !Settings.playerCancels, () => Object(("request", NewId()), ("to", StringArray(Friends))));
    }

    private static string NewId() => Guid.NewGuid().ToString("N");

    private static string ProfilePicture() =>
        Convert.ToBase64String(
            new Texture(PictureSize, PictureSize, [.. Enumerable.Repeat(Color.Hex(0x2A9DC4).Packed, PictureSize * PictureSize)]).EncodePng()
        );

    /// <summary>
    /// The order of the cases matters. The login check comes first, and other methods are handled
    /// before the paths, so a POST to "me" returns success instead of the profile. The comparison
    /// is case-sensitive, so "get" does not count as GET.
    /// </summary>
    private JsonNode BuildGraphResponse(string path, string method) =>
        (path, method) switch
        {
            _ when !isLoggedIn => Object(("error", "The request needs a logged-in user.")),
            (_, not "GET") => Object(("result", Object(("success", true)))),
            ("me", _) => Object(("result", Object(("id", storage.PlayerId), ("name", Settings.playerName)))),
            ("me/friends", _) => Object(("result", StringArray(Friends))),
            ("me/picture", _) => Object(("picture", ProfilePicture())),
            _ => Object(("error", $"Unknown path '{path}'.")),
        };

    private void LogIn(string kind, IReadOnlyList<string> permissions, string purpose, NativeListener listener)
    {
        phone.Events.Add(Service, "login", Object(("kind", kind), ("permissions", StringArray(permissions))));
        BeginView();
        var dialog = new SignInDialog("Social Network", Settings.playerName, purpose);
        // GrantTokens is passed as a function so that it runs only if EndView reports success. A
        // cancelled or failed login therefore leaves isLoggedIn unchanged.
        dialog.Closed += isConfirmed => EndView(listener, isConfirmed, () => GrantTokens(permissions));
        // Cancel raises Closed at once, without showing a view. With an error configured, EndView
        // still replies "error" rather than "cancelled", because it checks the error first.
        if (Settings.playerCancels || Settings.error.Length > 0)
            dialog.Cancel();
        else
            dialog.Show(SignInView);
    }

    /// <summary>
    /// Grants all the requested permissions. The expiry is in Unix seconds, 60 days or 5,184,000
    /// seconds from now.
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

    private void BeginView() => viewListener?.Send(Object(("isShown", true)));

    /// <summary>
    /// Hides the view before replying, so the app hears that it is gone before it handles the
    /// result. The error setting is read after the delay, and makeResult runs only for a confirmed
    /// view without an error.
    /// </summary>
    private void EndView(NativeListener listener, bool isConfirmed, Func<JsonNode> makeResult) =>
        NativeReply.After(
            Settings.delaySeconds,
            () =>
            {
                viewListener?.Send(Object(("isShown", false)));
                if (Settings.error.Length > 0)
                    listener.Send(Object(("error", Settings.error)));
                else
                    listener.Send(isConfirmed ? Object(("result", makeResult())) : Object(("cancelled", true)));
            }
        );
}
