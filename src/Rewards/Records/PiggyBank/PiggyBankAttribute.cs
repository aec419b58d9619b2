namespace KyrraSDK;

/// <summary>The details of a prize of the piggy bank.</summary>
public class PiggyBankAttribute
{
    public ShopProductData giftCard = new();
    public AvatarItem avatar = new();
    public bool won;

    /// <summary>The gift card's discount.</summary>
    public double percentage;

    public double amount;
}
