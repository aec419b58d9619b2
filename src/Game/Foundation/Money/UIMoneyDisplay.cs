/// <summary>
/// Shows the money; as in UIGemDisplay, the currency must be set before base.OnCreated.
/// </summary>
public sealed class UIMoneyDisplay : UIBaseCurrencyDisplay
{
    protected override void OnCreated()
    {
        currency = Currencies.money;
        base.OnCreated();
    }
}
