/// <summary>Exchanges the stored refresh token for new tokens.</summary>
public class RefreshAccessToken_Post : ServerPost
{
    public override string GetRequestURL() => "users/refreshToken";

    public override JsonNode GetRequestBody() => JsonBody.Of(("refreshToken", PlayerAPI.refreshToken));
}
