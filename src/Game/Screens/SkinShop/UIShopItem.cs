using static CharacterManager;

/// <summary>One skin in the shop.</summary>
public sealed class UIShopItem : Component
{
    public UiElement background = null!;

    /// <summary>The character is not there yet.</summary>
    public SceneObject lockedBorder = null!;

    public Image icon = null!;
    public SceneObject newMarker = null!;

    /// <summary>Points the newcomer to the first skin.</summary>
    public SceneObject HelperIcon = null!;

    public ShopManager.ShopSet shopSet = null!;
    public Skin skin = null!;

    private Character? character;

    private bool IsGift => UIShop.isOnboarding && skin.unlockMethod == Skin.UnlockMethod.ONBOARDING;

    public void SetItem(ShopManager.ShopSet set, Skin skin)
    {
        (shopSet, this.skin) = (set, skin);
        Refresh();
    }

    public void SelectHero()
    {
        if (IsGift) HelperIcon.SetActive(false);
        if (character is { isAvailable: true }) UIShop.instance?.SetShopSet(shopSet, skin);
    }

    public void Refresh()
    {
        character = CharacterManager.instance?.GetCharacter(shopSet.character);
        var (isHere, isChosen) = (character is { isAvailable: true }, UIShop.instance?.currentSkin == skin);
        icon.Sprite = shopSet.PortraitOf(skin);
        lockedBorder.SetActive(!isHere);
        background.Look = isChosen ? Style.Card with { BorderColor = Style.Good, BorderWidth = 10 } : Style.Card;
        if (IsGift && !skin.isUnlocked && !isChosen) HelperIcon.SetActive(true);
        newMarker.SetActive(isHere && !skin.isUnlocked && shopSet.IsOutfitNewlyAvailable(skin));
    }

    protected override void OnStarted() => Currencies.money.onChanged.Add(Refresh);

    protected override void OnDestroyed() => Currencies.money.onChanged.Remove(Refresh);
}
