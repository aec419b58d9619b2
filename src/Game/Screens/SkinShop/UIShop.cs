/*
 * Keeps the shop's selection, made of selectedShopSet, selectedCharacter and currentSkin, and
 * draws the screen from it. Show, SetCharacter and a click on a list item all go through
 * SetShopSet, which stores the selection and then updates the preview model, name, list and
 * buttons. The items read currentSkin and isOnboarding back through static members, so a change to
 * either shows only when the items refresh. Between OnStarted and OnDestroyed, the screen also
 * follows changes of the player's money.
 */
using static CharacterManager;

/// <summary>The skin shop screen.</summary>
public sealed class UIShop : UIBaseScreen
{
    private const int FirstSkinPrice = 5000;
    private const string Placement = "RV_SHOP_UNLOCK";

    private static readonly PerHost<bool> onboarding = new();

    public Character selectedCharacter = new();
    public Skin? currentSkin;
    public ShopManager.ShopSet? selectedShopSet;
    public ListRows<UIShopItem> list = null!;

    /// <summary>The badge outside the shop that indicates a newly available skin.</summary>
    public SceneObject newMarker = null!;

    public Label nameLabel = null!;
    public Label counterLabel = null!;
    public Label counterLabelMax = null!;
    public Label specialAbilityDescription = null!;
    public SceneObject descriptionBox = null!;

    /// <summary>The label saying that the character must be hired first.</summary>
    public Label hireLabel = null!;

    /// <summary>The stage and its preview model; active only while the shop is open.</summary>
    public SceneObject shopDisplay = null!;

    public Turntable turntable = null!;

    public Button buyButton = null!;
    public Button ownedButton = null!;
    public UIRVButton adButton = null!;

    private int characterIndex;

    public static UIShop? instance => SceneSingleton<UIShop>.Current;

    /// <summary>Whether the player has yet to buy the first skin.</summary>
    public static bool isOnboarding
    {
        get => onboarding.Value;
        set => onboarding.Value = value;
    }

    public bool newMarkerVisible =>
        ShopManager.instance!.shopSets.Exists(static set =>
            CharacterManager.instance!.GetCharacter(set.character)!.skins.Exists(set.IsNew)
        );

    private static List<ShopManager.ShopSet> Sets => ShopManager.instance!.shopSets;

    /// <summary>Opens the shop with the player character selected.</summary>
    public override void Show()
    {
        base.Show();
        shopDisplay.SetActive(true);
        SetCharacter(0);
        var player = CharacterManager.instance!.GetCharacter(Characters.PLAYER)!;
        // Find gives null when no skin has this unlock method, which also makes the flag false. It
        // is set before SetShopSet, whose new items read it to show the tutorial hand.
        isOnboarding = player.skins.Find(static skin => skin.unlockMethod == Skin.UnlockMethod.ONBOARDING) is { isUnlocked: false };
        SetShopSet(Sets.Find(static set => set.character == Characters.PLAYER)!, player.activeSkin!);
        newMarker.SetActive(false);
    }

    /// <param name="direction">-1 or 1 to step through the characters, 0 to refresh.</param>
    public void SetCharacter(int direction)
    {
        // Adding Sets.Count keeps the index from going negative, since % keeps the sign of its
        // left side. With 4 sets, -1 from index 0 gives 3 % 4 = 3, and 1 from index 3 gives 8 % 4
        // = 0. Sets must not be empty, or % throws.
        characterIndex = (characterIndex + direction + Sets.Count) % Sets.Count;
        counterLabel.Text = $"{characterIndex + 1}";
        counterLabelMax.Text = $"{Sets.Count}";
        var set = Sets[characterIndex];
        var first = CharacterManager.instance!.GetCharacter(set.character)!.skins[0];
        SetShopSet(set, first);
        set.ShowInShop(first);
        RefreshButtons();
    }

    /// <summary>
    /// The three fields come first: ShowName and Populate read selectedCharacter, and the items
    /// compare their skin with currentSkin.
    /// </summary>
    public void SetShopSet(ShopManager.ShopSet set, Skin skin)
    {
        selectedShopSet = set;
        selectedCharacter = CharacterManager.instance!.GetCharacter(set.character)!;
        currentSkin = skin;
        ShopManager.instance!.Refresh(skin.character);
        ShopManager.instance.SelectDisplayModel(skin);
        // Restarts the turn at 360 degrees. The angle falls with the cube of the remaining time:
        // halfway, 360 * 0.125 = 45 degrees are left.
        turntable.Spin();
        ShowName();
        Populate();
        RefreshButtons();
    }

    public void Populate()
    {
        // Cleared before the search, so a character without a set leaves an empty list instead of
        // the previous one's skins.
        list.Clear();
        if (Sets.Find(set => set.character == selectedCharacter.character) is not { } shown)
            return;
        foreach (var skin in selectedCharacter.skins)
            list.Add(item => item.SetItem(shown, skin));
    }

    public void RefreshNewMarker() => newMarker.SetActive(newMarkerVisible);

    public void RefreshButtons()
    {
        if (currentSkin is not { } skin)
            return;
        ownedButton.Object.SetActive(skin.isUnlocked);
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
        if (skin.unlockMethod == Skin.UnlockMethod.ONBOARDING)
            isOnboarding = false;
        Currencies.money.Add(-skin.value);
        SoundManager.PlaySound(SoundManager.SoundEventType.SELL);
        Unlock(skin);
        RefreshButtons();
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
        SDKManager.Ads.ShowRewardedVideo(
            Placement,
            wasWatched =>
            {
                // The skin may have been unlocked while the video ran; it must not be counted or
                // celebrated again.
                if (!wasWatched || skin.isUnlocked)
                    return;
                skin.adsWatched++;
                if (skin.adsWatched >= skin.value)
                    Unlock(skin);
                // The screen may be destroyed before the video ends. The count above is kept even
                // then, and only the redraw is left out.
                if (this.IsAlive())
                    RefreshButtons();
            }
        );
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIShop>.Current = this;
    }

    protected override void OnStarted()
    {
        selectedCharacter = CharacterManager.instance!.GetCharacter(Characters.PLAYER)!;
        Populate();
        RefreshNewMarker();
        // Paired with the removal in OnDestroyed, without which the event would keep calling a
        // destroyed screen.
        Currencies.money.onChanged.Add(OnMoneyChanged);
    }

    protected override void OnClosing() => shopDisplay.SetActive(false);

    protected override void OnDestroyed() => Currencies.money.onChanged.Remove(OnMoneyChanged);

    private void OnMoneyChanged()
    {
        RefreshNewMarker();
        // Only buyButton is updated here, as each item listens to the money itself. For an ADS
        // skin, value counts videos and not money, but buyButton is hidden then and set anew by
        // ShowPrice when it returns.
        if (currentSkin != null)
            buyButton.Interactable = Currencies.money.CanAfford(currentSkin.value);
    }

    private void ShowName()
    {
        var name = ResourceManager.instance?.data.Find(record => record.ID == selectedCharacter.character)?.npcName ?? "";
        nameLabel.Text = name;
        hireLabel.Text = $"Hire {name} at a barn first";
        hireLabel.ParentElement!.Object.SetActive(!selectedCharacter.isAvailable);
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
        // SetStateButton stops the previous check before it starts a new one, so repeated
        // refreshes leave a single loop that updates the button about once a second.
        adButton.SetStateButton(interactable: true, checkRV: true);
    }

    /// <summary>
    /// For the first skin, this writes the price back to the skin, and OnClickBuy later charges
    /// that value. A balance of 8000 gives 5000, a balance of 3200 gives 3200, and the cast cuts
    /// off any fraction.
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

    private void Unlock(Skin skin)
    {
        skin.UnlockSkin();
        // The unlock above counts even if the player has left the shop; only the animation and
        // confetti need the screen to be showing.
        if (!this.IsAlive() || !isShowing)
            return;
        Celebrate();
        FXManager.MakeConfetti(ShopManager.instance!.DisplayModelPos.Position);
    }

    private static void Celebrate() => ShopManager.instance!.currentDisplayModel?.Get<DisplayModel>()?.PlayAnim();
}
