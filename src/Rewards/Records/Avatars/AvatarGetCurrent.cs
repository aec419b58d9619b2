namespace KyrraSDK;

/// <summary>The avatar that the player has selected.</summary>
public class AvatarGetCurrent : ServerGet
{
    public string id = "";
    public string imageUrl = "";

    public override string GetRequestURL() => "avatars/user/selected";

    public override int GetRateLimit() => 2;
}
