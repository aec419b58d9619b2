namespace KyrraSDK;

/// <summary>A quest as the catalogue of prizes lists it.</summary>
public class FractionalPrizeQuest
{
    public string id = "";
    public double order;
    public List<FractionalPrizeTask> tasks = [];
}
