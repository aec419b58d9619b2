namespace KyrraSDK;

/// <summary>One avatar; its price is in QRIX.</summary>
public class AvatarItem : ServerGetListItem
{
    public string name = "";
    public string imageUrl = "";
    public double price;
}
