/*
 * The new price is a variable looked up by product id, so it updates in the open message.
 */
namespace KyrraSDK.UI;

public sealed class DepositConfirmedString(ShopProductData shopData) : MessageString
{
    protected override string Description =>
        $"You've succesfully deposited funds towards your prize, the new price is now <color=#FFDC31> {Price(shopData.id)} QRIX gems";
}
