using System.Text.RegularExpressions;

namespace Driftrow.Engine;

/// <summary>Takes tokens, passcodes, keys and signatures out of a text before it is logged or shown.</summary>
public static partial class Redactor
{
    private const string Mask = "***";

    public static string Clean(string text) =>
        LooseTokens().Replace(NamedSecrets().Replace(text, "${before}" + Mask), "${before}" + Mask);

    /// <summary>
    /// A value behind a telling name, as JSON, as part of an address or as a header. "code" and "key" name harmless things
    /// too: there only long values with digits, passcodes of five characters, reward codes of eight, or values in an address, count.
    /// </summary>
    [GeneratedRegex(
        """
        (?<before>
          (?<![a-z])(?:[a-z_-]*(?:token|ticket|passcode|password|secret|signature|api[_-]?key|sdk[_-]?key)|otp|sig|nonce|prizecode|authcode|serverauthcode)\\?["']?\s*[:=]\s*\\?["']?
          | [?&\#](?:code|key)=
          | "(?:code|key)\\?"\s*:\s*\\?"(?=[^"\s]*\d)(?=[^"\s\\]{16})
          | "code\\?"\s*:\s*\\?"(?=(?:[^"\\]{5}|(?-i:[A-Z0-9]{8}))\\?")
        )
        [^\s"'&,;}\\]+
        """,
        RegexOptions.IgnoreCase | RegexOptions.IgnorePatternWhitespace | RegexOptions.CultureInvariant)]
    private static partial Regex NamedSecrets();

    /// <summary>Bearer headers and signed tokens are secret wherever they stand.</summary>
    [GeneratedRegex(@"(?<before>\b(?:Bearer|Basic)\s+)[\w.+/=~-]{8,}|(?<before>\b)eyJ[\w-]+\.[\w-]+\.[\w-]*", RegexOptions.CultureInvariant)]
    private static partial Regex LooseTokens();
}
