/*
 * Draws one skin of UIShop's list and passes clicks on it to UIShop.SetShopSet. SetItem must come
 * first, because it sets the shopSet and skin that Refresh and SelectHero rely on. Refresh then
 * works out the look anew from the shared state, and runs again on each money change and from
 * UIShop.RefreshButtons.
 */
using Skin = CharacterManager.Skin;

/// <summary>One skin in the shop.</summary>
public sealed class UIShopItem : Component
{
    public UiElement background = null!;
    public BoxLook chosenLook = null!;

    /// <summary>The overlay on skins of characters that have not been hired yet.</summary>
    public SceneObject lockedBorder = null!;

    public Image icon = null!;
    public Label title = null!;
    public SceneObject newMarker = null!;

    /// <summary>Shown on the skin that the character wears.</summary>
    public SceneObject wornMarker = null!;

    /// <summary>The tutorial hand that points at the first skin to buy.</summary>
    public SceneObject HelperIcon = null!;

    [SetAtRuntime]
    public ShopManager.ShopSet shopSet = null!;

    [SetAtRuntime]
    public Skin skin = null!;

    private CharacterManager.Character character = null!;

    public void SelectHero()
    {
        if (UIShop.isOnboarding && skin.unlockMethod == Skin.UnlockMethod.ONBOARDING)
            HelperIcon.SetActive(false);
        // Skins of a character that is not hired yet cannot be selected by a click.
        if (character.isAvailable)
            UIShop.instance!.SetShopSet(shopSet, skin);
    }

    public void Refresh()
    {
        character = CharacterManager.instance!.GetCharacter(shopSet.character)!;
        var isChosen = skin == UIShop.instance?.currentSkin;
        // The portrait is rendered only while the skin has no icon and is then stored in the skin,
        // so a rebuilt list reuses it.
        icon.Sprite = skin.icon ??= shopSet.RenderPortrait(skin);
        title.Text = skin.ID;
        background.Look = isChosen ? chosenLook : Style.Card;
        lockedBorder.SetActive(!character.isAvailable);
        wornMarker.SetActive(character.isAvailable && skin == character.activeSkin);
        // Never switched off here: SelectHero and UIShop.OnClickBuy hide the hand. The chosen skin
        // is left out, or a refresh would bring back the hand that a click has just hidden.
        if (!skin.isUnlocked && UIShop.isOnboarding && skin.unlockMethod == Skin.UnlockMethod.ONBOARDING && !isChosen)
            HelperIcon.SetActive(true);
        newMarker.SetActive(character.isAvailable && !skin.isUnlocked && shopSet.IsOutfitNewlyAvailable(skin));
    }

    public void SetItem(ShopManager.ShopSet set, Skin skin)
    {
        shopSet = set;
        this.skin = skin;
        Object.Name = skin.ID;
        Refresh();
    }

    protected override void OnStarted()
    {
        Currencies.money.onChanged.Add(Refresh);
        if (skin == UIShop.instance?.currentSkin)
            Get<Animator>()?.Play("Gleam");
    }

    protected override void OnDestroyed() => Currencies.money.onChanged.Remove(Refresh);
}
