namespace KyrraSDK;

/// <summary>A task as the catalogue of prizes lists it.</summary>
public class FractionalPrizeTask
{
    public string id = "";
    public string name = "";
    public string description = "";
    public string imageUrl = "";
}
