/// <summary>Requests a wallet link by e-mail.</summary>
public class RequestWalletLink_Post(string email) : ServerPost
{
    public RequestWalletLink_Post()
        : this("") { }

    public override string GetRequestURL() => "requestWalletLink";

    public override JsonNode GetRequestBody() => JsonBody.Of(("email", email));
}
