using Skin = CharacterManager.Skin;

public sealed partial class ShopManager
{
    /// <summary>The skins of one character.</summary>
    public sealed class ShopSet
    {
        private const int PortraitSize = 256;

        public CharacterManager.Characters character;

        /// <summary>The preview model; must have a <see cref="CharacterSkin"/>.</summary>
        public Template displayModel = null!;

        /// <summary>Whether the character is available: it is the player, or an animal hired at a warehouse.</summary>
        private bool HasWearer =>
            character == CharacterManager.Characters.PLAYER
            || WarehouseBuilding.objects.Exists(hut =>
                hut.segment is { isOwned: true }
                && hut.collections.Exists(collection => collection.spawnedHelpers.Exists(helper => helper.characterID == character))
            );

        /// <summary>Renders an icon of the character in a skin.</summary>
        public Sprite? RenderPortrait(Skin skin) =>
            IconRenderer.instance?.QueueIcon(displayModel, PortraitSize, model => model.Get<CharacterSkin>()!.SetSkin(skin));

        public bool CanAffordSkin(Skin skin) =>
            skin.unlockMethod == Skin.UnlockMethod.COINS && !skin.isUnlocked && Currencies.money.CanAfford(skin.value) && HasWearer;

        public bool IsOutfitNewlyAvailable(Skin skin) =>
            !ShownInShop(skin) && (skin.unlockMethod == Skin.UnlockMethod.ADS || CanAffordSkin(skin));

        public bool ShownInShop(Skin skin) => Preferences.GetInt($"{character}_{skin.ID}") == 1;

        public void ShowInShop(Skin skin) => Preferences.SetInt($"{character}_{skin.ID}", 1);

        public bool IsNew(Skin skin) => HasWearer && !skin.isUnlocked && IsOutfitNewlyAvailable(skin);
    }
}
