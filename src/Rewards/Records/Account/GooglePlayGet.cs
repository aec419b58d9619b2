/// <summary>The tokens of a game-services login.</summary>
public class GooglePlayGet : ServerGet
{
    public string accessToken = "";
    public string refreshToken = "";

    public override string GetRequestURL() => "auth/googlePlay";
}
