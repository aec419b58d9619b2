/*
 * Requests the path "avatars" and receives the decoded avatars in list, with repeats refused for
 * two seconds.
 */
namespace KyrraSDK;

/// <summary>All avatars.</summary>
public class AvatarGet : ServerGet
{
    public List<AvatarItem> list = [];

    public override string GetRequestURL() => "avatars";

    public override int GetRateLimit() => 2;
}
