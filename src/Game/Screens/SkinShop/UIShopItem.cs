/// <summary>One skin in the shop.</summary>
public sealed class UIShopItem : Component
{
    public Image background = null!;
    public SceneObject lockedBorder = null!;
    public Image icon = null!;
    public SceneObject newMarker = null!;
    public SceneObject HelperIcon = null!;
    public ShopManager.ShopSet shopSet = null!;
    public CharacterManager.Skin skin = null!;

    public void SelectHero() { } // TODO

    public void Refresh() { } // TODO

    public void SetItem(ShopManager.ShopSet set, CharacterManager.Skin skin)
    {
        (shopSet, this.skin) = (set, skin);
        Refresh();
    }
}
