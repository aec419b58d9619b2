/// <summary>Logs in with, or links, an id token of the identity service.</summary>
public class FirebaseAuth_Post(string token, bool isLogin) : ServerPost
{
    public FirebaseAuth_Post()
        : this("", false) { }

    public override string GetRequestURL() => isLogin ? "auth/login" : "auth/link";

    public override JsonNode GetRequestBody() => JsonBody.Of(("token", token));
}
