/// <summary>Redeems a code.</summary>
public class RedeemCode_Post(string code) : ServerPost
{
    public RedeemCode_Post()
        : this("") { }

    public override string GetRequestURL() => "redeem/verify";

    public override JsonNode GetRequestBody() => JsonBody.Of(("code", code));
}
