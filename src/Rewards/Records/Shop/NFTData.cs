namespace KyrraSDK;

/// <summary>A collectible that the player has reserved.</summary>
public class NFTData
{
    public string name = "";
    public string mintkey = "";
    public double dateReserved;
    public string blockchain = "";
    public string tokenId = "";
    public string displayName = "";
    public string description = "";
    public bool claimed;
}
