/*
 * Shows one of three buttons for currentSkin and carries out their clicks. RefreshButtons picks
 * the button and lets ShowOwned, ShowVideos or ShowPrice fill it. Each click handler checks the
 * skin again, since it may have changed after the button was drawn, and once the skin has changed,
 * RefreshButtons redraws the result. Buying and watching both end in Unlock, when the price is
 * paid or enough videos are counted.
 */
using static CharacterManager;

// The buttons for the selected skin: buy it, unlock it with videos, or wear it.
public sealed partial class UIShop
{
    private const int FirstSkinPrice = 5000;
    private const string Placement = "RV_SHOP_UNLOCK";

    public Button buyButton = null!;
    public Button ownedButton = null!;
    public UIRVButton adButton = null!;

    public void RefreshButtons()
    {
        if (currentSkin is not { } skin)
            return;
        ownedButton.Object.SetActive(skin.isUnlocked);
        // The three conditions exclude one another and cover every case, so exactly one button is
        // active. The if chain below must keep the same split, or the visible button would keep an
        // old caption.
        buyButton.Object.SetActive(!skin.isUnlocked && skin.unlockMethod != Skin.UnlockMethod.ADS);
        adButton.Object.SetActive(!skin.isUnlocked && skin.unlockMethod == Skin.UnlockMethod.ADS);
        if (skin.isUnlocked)
            ShowOwned(skin);
        else if (skin.unlockMethod == Skin.UnlockMethod.ADS)
            ShowVideos(skin);
        else
            ShowPrice(skin);
        descriptionBox.SetActive(skin.specialAbility != Skin.SpecialAbility.NONE);
        specialAbilityDescription.Text = skin.abilityDescription;
        foreach (var item in list.Shown)
            item.Refresh();
    }

    /// <summary>Pays for the selected skin.</summary>
    public void OnClickBuy()
    {
        if (currentSkin is not { isUnlocked: false } skin || !Currencies.money.CanAfford(skin.value))
            return;
        // Cleared before the balance changes, because a money change refreshes the items, and
        // UIShopItem.Refresh can show the hand while this is true.
        if (skin.unlockMethod == Skin.UnlockMethod.ONBOARDING)
            isOnboarding = false;
        Currencies.money.Add(-skin.value);
        SoundManager.PlaySound(SoundManager.SoundEventType.SELL);
        Unlock(skin);
        RefreshButtons();
        // Refresh only switches HelperIcon on, so the hand has to be hidden here.
        if (skin.unlockMethod == Skin.UnlockMethod.ONBOARDING)
            list.Shown.FirstOrDefault(static item => item.skin.unlockMethod == Skin.UnlockMethod.ONBOARDING)?.HelperIcon.SetActive(false);
    }

    /// <summary>Wears the selected skin.</summary>
    public void OnClickSelect()
    {
        if (currentSkin is not { isUnlocked: true } skin)
            return;
        selectedCharacter.activeSkin = skin;
        ShopManager.onChangeSkin.Invoke(skin);
        Celebrate();
        RefreshButtons();
    }

    public void OnClickWatch()
    {
        if (currentSkin is not { isUnlocked: false } skin)
            return;
        // The callback holds the skin that was selected at the click, so a later selection does
        // not receive the video.
        SDKManager.Ads.ShowRewardedVideo(
            Placement,
            wasWatched =>
            {
                if (!wasWatched || skin.isUnlocked)
                    return;
                skin.adsWatched++;
                // For an ADS skin, value is the number of videos: with 3, the count going from 2
                // to 3 unlocks it.
                if (skin.adsWatched >= skin.value)
                    Unlock(skin);
                if (this.IsAlive())
                    RefreshButtons();
            }
        );
    }

    private static void Celebrate() => ShopManager.instance!.currentDisplayModel?.Get<DisplayModel>()?.PlayAnim();

    private void Unlock(Skin skin)
    {
        skin.UnlockSkin();
        if (!this.IsAlive() || !isShowing)
            return;
        Celebrate();
        FXManager.MakeConfetti(ShopManager.instance!.DisplayModelPos.Position);
    }

    private void ShowOwned(Skin skin)
    {
        var isWorn = selectedCharacter.activeSkin == skin;
        ownedButton.Caption = isWorn ? "ACTIVE" : "SELECT";
        ownedButton.Interactable = !isWorn;
    }

    private void ShowVideos(Skin skin)
    {
        adButton.button.Caption = $"WATCH\n{skin.adsWatched}/{skin.value}";
        adButton.SetStateButton(interactable: true, checkRV: true);
    }

    /// <summary>
    /// OnClickBuy charges the value stored here.
    /// </summary>
    private void ShowPrice(Skin skin)
    {
        var isFirst = skin.unlockMethod == Skin.UnlockMethod.ONBOARDING;
        // The first skin never costs more than the player has.
        if (isFirst)
            skin.value = Currencies.money.amount >= FirstSkinPrice ? FirstSkinPrice : (int)(float)Currencies.money.amount;
        buyButton.Caption = Currency.Format(skin.value, isFirst ? 2 : 0);
        buyButton.Interactable = Currencies.money.CanAfford(skin.value);
    }
}
