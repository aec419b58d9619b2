using System.Buffers.Text;
using System.Text;
using Driftrow.Engine.Native;

namespace KyrraSDK.Auth;

/// <summary>
/// Tracks the sign-in that the player has started in the browser. The app listens for the redirect only while a sign-in is pending, and
/// accepts only one.
/// </summary>
internal static class BrowserSignIn
{
    private const string LinkReceiver = "com.norvella.applinks.CoreAppLinks";
    private const int TimeoutSeconds = 15 * 60;

    private static readonly PerHost<Attempt?> pending = new();
    private static readonly PerHost<string?> address = new();

    /// <summary>The redirect address of the latest sign-in, whether pending or finished.</summary>
    public static string? ReturnAddress => address.Value;

    /// <summary>The link prefix of the pending sign-in's provider; null when no sign-in is pending.</summary>
    public static string? PendingPrefix => pending.Value?.Prefix;

    /// <summary>
    /// Starts a sign-in, replacing any earlier one. If the provider is the same, as after a double click, pages already open in the browser
    /// stay valid.
    /// </summary>
    public static void Begin(AuthObject provider)
    {
        var prefix = provider.deeplinkParameters.deeplinkPrefix;
        var continued = prefix == PendingPrefix ? pending.Value : null;
        if (continued == null)
        {
            using var receiver = NativeBridge.Open(LinkReceiver);
            address.Value = receiver.Call<string>("startListening", KyrraSettings.Required.deepLinkURL);
        }

        var attempt = pending.Value = new Attempt(prefix, continued?.Nonces ?? []);
        CInvoker.InvokeDelayed(() => End(attempt), TimeoutSeconds);
    }

    /// <summary>Adds a valid nonce to the pending sign-in. Once there is one, an id token must contain one of them.</summary>
    public static void ExpectNonce(string nonce) => pending.Value?.Nonces.Add(nonce);

    /// <summary>Returns whether a link is the redirect of the pending sign-in, and if so ends the sign-in.</summary>
    public static bool TryAccept(string link, string? idToken)
    {
        if (pending.Value is not { } attempt || !link.Contains(attempt.Prefix, StringComparison.Ordinal))
            return false;
        if (idToken != null && attempt.Nonces.Count > 0 && !attempt.Nonces.Contains(NonceOf(idToken) ?? ""))
        {
            EngineLog.Warning("Ignored a sign-in link whose id token belongs to another sign-in.");
            return false;
        }

        End(attempt);
        return true;
    }

    private static void End(Attempt attempt)
    {
        if (pending.Value != attempt)
            return;
        pending.Value = null;
        using var receiver = NativeBridge.Open(LinkReceiver);
        receiver.Call("stopListening");
    }

    private static string? NonceOf(string idToken)
    {
        if (idToken.Split('.') is not [_, var payload, _] || !Base64Url.IsValid(payload))
            return null;
        // The nonce is sent without percent-encoding, so a provider reads its "+" as a space.
        return JsonNode.TryParse(Encoding.UTF8.GetString(Base64Url.DecodeFromChars(payload)), out var claims)
            ? claims?["nonce"]?.AsText.Replace(' ', '+')
            : null;
    }

    private sealed class Attempt(string prefix, HashSet<string> nonces)
    {
        public string Prefix { get; } = prefix;

        public HashSet<string> Nonces { get; } = nonces;
    }
}
