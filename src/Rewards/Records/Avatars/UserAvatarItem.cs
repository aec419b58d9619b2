namespace KyrraSDK;

/// <summary>An avatar that the player owns.</summary>
public class UserAvatarItem : ServerGetListItem
{
    public string name = "";
    public string imageUrl = "";
    public double price;
}
