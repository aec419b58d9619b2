/*
 * Carries a login token and the user's id as strings.
 */
namespace Norvella;

public sealed class FacebookAccessToken
{
    public string tokenString = "";
    public string userId = "";
}
