namespace KyrraSDK;

/// <summary>The avatars that the player owns.</summary>
public class AvatarGetUser : ServerGet
{
    public List<AvatarItem> list = [];

    public override string GetRequestURL() => "avatars/user";

    public override int GetRateLimit() => 2;
}
