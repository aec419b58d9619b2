namespace KyrraSDK;

/// <summary>One fractional prize of the catalogue.</summary>
public class FractionalPrizeData : ServerGetListItem
{
    public double cardId;
    public double order;
    public FractionaPrizeCard card = new();
    public List<FractionalPrizeQuest> quests = [];
}
