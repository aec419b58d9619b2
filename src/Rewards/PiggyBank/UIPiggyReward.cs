namespace KyrraSDK.UI;

/// <summary>The page of one prize of the piggy bank.</summary>
public sealed class UIPiggyReward : Component
{
    private const string Currency = "inGameCurrency";
    private const string Avatar = "avatar";
    private const string GiftCard = "giftCard";
    private const string UnknownPrize = "reward!";

    public Label rewardTitle = null!;
    public RawImage icon = null!;
    public Label rewardDescription = null!;
    public Sprite QRIXGem = null!;

    public void SetupQRIX(double amount)
    {
        rewardTitle.Text = "QRIX";
        icon.Texture = QRIXGem.Texture;
        rewardDescription.Text = $"{Math.Floor(amount)} QRIX";
    }

    public void Refresh(PiggyBankRewardItem prize)
    {
        rewardTitle.Text = GetRewardTitle(prize.type);
        GetRewardIcon(prize);
        rewardDescription.SetPlainText(GetRewardDescription(prize));
    }

    public string GetRewardTitle(string type) =>
        type switch
        {
            Currency => KyrraSettings.currencySettings.currencyPluralName,
            Avatar => "avatar",
            GiftCard => "gift card discount",
            _ => UnknownPrize,
        };

    /// <summary>Shows the prize's picture, downloading it if necessary.</summary>
    public void GetRewardIcon(PiggyBankRewardItem prize)
    {
        switch (prize.type)
        {
            case Currency:
                icon.Texture = KyrraSettings.currencySettings.currencyIcon?.Texture;
                break;
            case Avatar:
                ServerDataBaseClass.AssignTextureToRawImage(prize.attributes.avatar.imageUrl, icon);
                break;
            case GiftCard:
                ServerDataBaseClass.AssignTextureToRawImage(prize.attributes.giftCard.imageUrl, icon);
                break;
        }
    }

    public string GetRewardDescription(PiggyBankRewardItem prize) =>
        prize.type switch
        {
            Currency => DescribeCurrency(KyrraSettings.currencySettings),
            Avatar => $"You won the {prize.attributes.avatar.name} avatar!",
            GiftCard => $"gift card {prize.attributes.percentage}% discount",
            _ => UnknownPrize,
        };

    private static string DescribeCurrency(InGameCurrencySettings currency)
    {
        currency.getInGameCurrencyReward();
        return $"{currency.getLastGameCurrencyReward()} {currency.currencyPluralName}";
    }
}
