/*
 * Adds the login state, user id, tokens, expiry and permissions to the common result fields.
 */
namespace Norvella.Facebook;

public interface ILoginResult : IResult
{
    bool IsLoggedIn { get; }

    string? AuthenticationTokenString { get; }

    string? UserId { get; }

    string? AccessTokenString { get; }

    DateTime ExpirationTime { get; }

    IReadOnlyList<string> Permissions { get; }
}
