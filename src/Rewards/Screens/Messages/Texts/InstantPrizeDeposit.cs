namespace KyrraSDK.UI;

/// <summary>Confirms a deposit of the whole balance towards a prize.</summary>
public sealed class InstantPrizeDeposit(ShopProductData shopData, double amountToSpend) : MessageString
{
    /// <summary>Has no effect on the text or the deposit.</summary>
    public readonly double amountToSpend = amountToSpend;

    protected override string Description
    {
        get
        {
            var price = Evaluate(Price(shopData.id));
            var balance = Evaluate("åuser.balanceå");
            return $"Lower the price by making a deposit. \n \n "
                + $"<color=#FFDC31> Put in </color> {balance} QRIX gems now and lower the price to {price - balance}";
        }
    }

    private static double Evaluate(string variable) =>
        double.TryParse(new KyrraSmartString(variable, null).ToString(), out var number) ? number : 0;
}
