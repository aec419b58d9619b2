/*
 * Copies the fields of a login out of the response's "result" object. The caller supplies the
 * login state, which is not read from the JSON.
 */
using Driftrow.Engine.Json;
using Norvella.Utility;

namespace Norvella.Facebook;

public sealed class LoginResult : Result, ILoginResult
{
    internal LoginResult(JsonNode response, bool isLoggedIn)
        : base(response)
    {
        var token = response["result"];
        IsLoggedIn = isLoggedIn;
        AuthenticationTokenString = token?["authentication_token"]?.AsText;
        UserId = token?["user_id"]?.AsText;
        AccessTokenString = token?["access_token"]?.AsText;
        // Counts seconds from the start of 1970, so 86400 gives 2 January 1970; without the field
        // the date is DateTime.MinValue.
        ExpirationTime = token?["expires_at"] is { } seconds ? DateTime.UnixEpoch.AddSeconds(seconds.AsLong) : default;
        // Parenthesised so that a missing token gives an empty list, not null.
        Permissions = (token?["permissions"]).ToStringList();
    }

    public bool IsLoggedIn { get; }

    public string? AuthenticationTokenString { get; }

    public string? UserId { get; }

    public string? AccessTokenString { get; }

    public DateTime ExpirationTime { get; }

    public IReadOnlyList<string> Permissions { get; }

    /// <summary>Omits the tokens, and the raw result that contains them.</summary>
    public override string ToString() =>
        $"{nameof(LoginResult)} :: IsLoggedIn={IsLoggedIn}, UserId={UserId}, ExpirationDate={ExpirationTime:yyyy-MM-dd}";
}
