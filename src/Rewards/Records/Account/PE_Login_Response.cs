/// <summary>The response to a game-services login.</summary>
public class PE_Login_Response
{
    public string accessToken = "";
    public string refreshToken = "";
    public string url = "";

    public bool HasUrl => url.Length > 0;
}
