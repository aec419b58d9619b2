namespace KyrraSDK;

/// <summary>One kind of loot box.</summary>
public class LootBoxData : ServerGetListItem
{
    public string BoxType = "";
    public int amountAvailable;
    public float OpenCost;
    public string createdAt = "";
    public string updatedAt = "";
}
