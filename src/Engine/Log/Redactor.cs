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
        text = LooseTokens().Replace(text, "${before}" + Mask);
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
    /// A value behind a telling name, as JSON, as part of an address or as a header. "code" and "key" name harmless things
    /// too: there only long values with digits, passcodes of five characters, reward codes of eight, or values in an address, count.
    /// </summary>
    [GeneratedRegex(
        """
            (?<before>
              (?<![a-z])(?:[a-z_-]*(?:token|ticket|passcode|password|secret|signature|api[_-]?key|sdk[_-]?key)|otp|sig|nonce|prizecode|authcode|serverauthcode)\\?["']?\s*[:=]\s*\\?["']?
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

    /// <summary>Bearer tokens and signed tokens are secret wherever they stand. An ordinary word after "Bearer" is no token.</summary>
    [GeneratedRegex(
        @"(?<before>\bBearer\s+)(?![A-Za-z][a-z]{1,15}\.?(?![\w.+/=~-]))[\w.+/=~-]{8,}|(?<before>\b)eyJ[\w-]+\.[\w-]+\.[\w-]*",
        RegexOptions.CultureInvariant
    )]
    private static partial Regex LooseTokens();

    [GeneratedRegex(@"(?<before>\bBasic\s+)(?<word>[\w+/-]+)=*", RegexOptions.CultureInvariant)]
    private static partial Regex BasicScheme();
}
