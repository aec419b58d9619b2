/// <summary>A response with new tokens.</summary>
public class UserTokens_Response
{
    public string accessToken = "";
    public string refreshToken = "";
}
