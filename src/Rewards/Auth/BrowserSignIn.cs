using System.Buffers.Text;
using System.Text;
using Driftrow.Engine.Native;

namespace KyrraSDK.Auth;

/// <summary>
/// The sign-in that the player has started in the browser. The app listens for its return only while it is open, and
/// accepts one return.
/// </summary>
internal static class BrowserSignIn
{
    private const string LinkReceiver = "com.norvella.applinks.CoreAppLinks";
    private const int TimeoutSeconds = 15 * 60;

    private static readonly PerHost<Attempt?> open = new();
    private static readonly PerHost<string?> address = new();

    /// <summary>The address at which the return of the latest sign-in is or was expected.</summary>
    public static string? ReturnAddress => address.Value;

    /// <summary>The link prefix of the open sign-in's provider; none while no sign-in is open.</summary>
    public static string? OpenPrefix => open.Value?.Prefix;

    /// <summary>
    /// Opens a sign-in in place of any earlier one. With the same provider again, as after a double click, the pages that are
    /// open in the browser stay valid.
    /// </summary>
    public static void Begin(AuthObject provider)
    {
        var prefix = provider.deeplinkParameters.deeplinkPrefix;
        var continued = prefix == OpenPrefix ? open.Value : null;
        if (continued == null)
        {
            using var receiver = NativeBridge.Open(LinkReceiver);
            address.Value = receiver.Call<string>("startListening", KyrraSettings.Required.deepLinkURL);
        }

        var attempt = open.Value = new Attempt(prefix, continued?.Nonces ?? []);
        CInvoker.InvokeDelayed(() => End(attempt), TimeoutSeconds);
    }

    /// <summary>From now on an id token must carry this nonce, or another one of the open sign-in.</summary>
    public static void ExpectNonce(string nonce) => open.Value?.Nonces.Add(nonce);

    /// <summary>Whether a link is the return of the open sign-in, which it then ends.</summary>
    public static bool TryAccept(string link, string? idToken)
    {
        if (open.Value is not { } attempt || !link.Contains(attempt.Prefix, StringComparison.Ordinal))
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
        if (open.Value != attempt)
            return;
        open.Value = null;
        using var receiver = NativeBridge.Open(LinkReceiver);
        receiver.Call("stopListening");
    }

    private static string? NonceOf(string idToken)
    {
        if (idToken.Split('.') is not [_, var payload, _] || !Base64Url.IsValid(payload))
            return null;
        // The nonce travels without percent-encoding, so a provider reads its "+" as a space.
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
