public sealed partial class ShopManager
{
    /// <summary>The skins of one character.</summary>
    public sealed class ShopSet
    {
        public CharacterManager.Characters character;
        public Template displayModel = null!;

        public bool CanAffordSkin(CharacterManager.Skin skin) => false; // TODO

        public bool IsOutfitNewlyAvailable(CharacterManager.Skin skin) => false; // TODO

        public bool ShownInShop(CharacterManager.Skin skin) => Preferences.GetInt($"{character}_{skin.ID}") == 1;

        public void ShowInShop(CharacterManager.Skin skin) => Preferences.SetInt($"{character}_{skin.ID}", 1);

        public bool IsNew(CharacterManager.Skin skin) => !skin.isUnlocked && IsOutfitNewlyAvailable(skin);
    }
}
