/*
 * Carries a login's outcome, in which the access token may be null.
 */
namespace Norvella;

public sealed class FacebookLoginResult
{
    public FacebookAccessToken? accessToken;
    public DateTime expirationTime;
    public List<string> permissions = [];
}
