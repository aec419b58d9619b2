/// <summary>The tokens of the test player.</summary>
public class GooglePlayTestGet : ServerGet
{
    public string accessToken = "";
    public string refreshToken = "";

    public override string GetRequestURL() => "auth/googlePlay/test";
}
