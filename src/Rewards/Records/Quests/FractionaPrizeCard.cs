namespace KyrraSDK;

/// <summary>The card that shows a fractional prize.</summary>
public class FractionaPrizeCard
{
    public double productId;
    public string imageUrl = "";
    public string name = "";
}
