/// <summary>
/// Shows the gems, setting the currency before base.OnCreated because that subscribes to it.
/// </summary>
public sealed class UIGemDisplay : UIBaseCurrencyDisplay
{
    protected override void OnCreated()
    {
        currency = Currencies.gems;
        base.OnCreated();
    }
}
