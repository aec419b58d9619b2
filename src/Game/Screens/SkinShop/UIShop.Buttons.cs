using static CharacterManager;

// What can be done with the selected skin: buy it, earn it by videos, or put it on.
public sealed partial class UIShop
{
    private const string Placement = "RV_SHOP_UNLOCK";
    private const int GiftPrice = 5000;

    public Button buyButton = null!;
    public Button ownedButton = null!;
    public UIRVButton adButton = null!;
    public Label specialAbilityDescription = null!;
    public SceneObject descriptionBox = null!;
    public Label? skinName;

    public void RefreshButtons()
    {
        if (currentSkin is not { } skin) return;
        buyButton.Object.SetActive(false);
        adButton.button.Object.SetActive(false);
        ownedButton.Object.SetActive(false);
        if (skin.isUnlocked) ShowOwned(skin);
        else if (skin.unlockMethod == Skin.UnlockMethod.ADS) ShowAds(skin);
        else ShowPrice(skin);
        if (skinName != null) skinName.Text = skin.ID;
        descriptionBox.SetActive(skin.specialAbility != Skin.SpecialAbility.NONE);
        specialAbilityDescription.Text = skin.abilityDescription;
        foreach (var item in list.Shown) item.Refresh();
    }

    private static void Offer(Button button, string caption, bool isUsable, Action clicked)
    {
        button.Object.SetActive(true);
        button.Caption = caption;
        button.Interactable = isUsable;
        button.Clicked.RemoveAll();
        button.Clicked.Add(clicked);
    }

    private void ShowOwned(Skin skin)
    {
        var owner = selectedCharacter!;
        var isWorn = (owner.activeSkin ?? owner.skins[0]) == skin;
        Offer(ownedButton, isWorn ? "ACTIVE" : "SELECT", !isWorn, () =>
        {
            owner.activeSkin = skin;
            ShopManager.onChangeSkin.Invoke(skin);
            RefreshButtons();
        });
    }

    private void ShowPrice(Skin skin)
    {
        var isGift = skin.unlockMethod == Skin.UnlockMethod.ONBOARDING;
        // A newcomer gets the first skin for whatever is there.
        if (isGift) skin.value = Currencies.money.amount >= GiftPrice ? GiftPrice : (int)(float)Currencies.money.amount;
        Offer(buyButton, Currency.Format(skin.value, isGift ? 2 : 0), Currencies.money.CanAfford(skin.value), () => Buy(skin, isGift));
    }

    private void Buy(Skin skin, bool isGift)
    {
        if (skin.isUnlocked || !Currencies.money.CanAfford(skin.value)) return;
        if (isGift) isOnboarding = false;
        // Owned first: the payment makes everybody look at it again.
        skin.UnlockSkin();
        Currencies.money.Add(-skin.value);
        RefreshButtons();
        if (isGift) list.Shown.FirstOrDefault(static item => item.skin.unlockMethod == Skin.UnlockMethod.ONBOARDING)?.HelperIcon.SetActive(false);
    }

    private void ShowAds(Skin skin)
    {
        Offer(adButton.button, $"WATCH\n{skin.adsWatched}/{skin.value}", isUsable: true, () => SDKManager.Ads.ShowRewardedVideo(Placement, watched =>
        {
            if (!watched) return;
            skin.adsWatched++;
            if (skin.adsWatched >= skin.value) skin.UnlockSkin();
            if (this.IsAlive()) RefreshButtons();
        }));
        adButton.SetStateButton(interactable: true, checkRV: true);
    }
}
