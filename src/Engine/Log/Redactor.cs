using System.Buffers.Text;
using System.Text.RegularExpressions;
using System.Text.Unicode;

namespace Driftrow.Engine;

/// <summary>Takes tokens, passcodes, keys and signatures out of a text before it is logged or shown.</summary>
public static partial class Redactor
{
    private const string Mask = "***";

    public static string Clean(string text)
    {
        text = NamedSecrets().Replace(text, "${before}" + Mask);
        text = UnnamedTokens().Replace(text, "${before}" + Mask);
        return BasicScheme().Replace(text, static m => IsUserAndPassword(m.Groups["word"].Value) ? m.Groups["before"] + Mask : m.Value);
    }

    private static bool IsUserAndPassword(string word)
    {
        var digits = word.Replace('+', '-').Replace('/', '_');
        if (!Base64Url.IsValid(digits))
            return false;
        var bytes = Base64Url.DecodeFromChars(digits);
        return Utf8.IsValid(bytes) && bytes.Contains((byte)':');
    }

    /// <summary>
    /// Matches the value of a secret-looking name in JSON, a URL or a header. "code" and "key" also name harmless values, so they match
    /// only long values with digits, five-character passcodes, eight-character reward codes and URL parameters.
    /// </summary>
    [GeneratedRegex(
        """
            (?<before>
              (?<![a-z])(?:[a-z_-]*(?:token|ticket|passcode|password|secret|signature|api[_-]?key|sdk[_-]?key)
                |otp|sig|nonce|prizecode|authcode|serverauthcode)\\?["']?\s*[:=]\s*\\?["']?
              | authorization\\?["']?\s*[:=]\s*\\?["']?(?:basic|bearer)\s+
              | [?&\#](?:code|key)=
              | "(?:code|key)\\?"\s*:\s*\\?"(?=[^"\s]*\d)(?=[^"\s\\]{16})
              | "code\\?"\s*:\s*\\?"(?=(?:[^"\\]{5}|(?-i:[A-Z0-9]{8}))\\?")
            )
            [^\s"'&,;}\\]+
            """,
        RegexOptions.IgnoreCase | RegexOptions.IgnorePatternWhitespace | RegexOptions.CultureInvariant
    )]
    private static partial Regex NamedSecrets();

    /// <summary>Matches bearer tokens and JWTs anywhere in a text. An ordinary word after "Bearer" does not match.</summary>
    [GeneratedRegex(
        @"(?<before>\bBearer\s+)(?![A-Za-z][a-z]{1,15}\.?(?![\w.+/=~-]))[\w.+/=~-]{8,}|(?<before>\b)eyJ[\w-]+\.[\w-]+\.[\w-]*",
        RegexOptions.CultureInvariant
    )]
    private static partial Regex UnnamedTokens();

    [GeneratedRegex(@"(?<before>\bBasic\s+)(?<word>[\w+/-]+)=*", RegexOptions.CultureInvariant)]
    private static partial Regex BasicScheme();
}
