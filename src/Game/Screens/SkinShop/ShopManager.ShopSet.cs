using static CharacterManager;

public sealed partial class ShopManager
{
    /// <summary>The skins of one character.</summary>
    public sealed class ShopSet
    {
        private const int PortraitSize = 192;

        public Characters character;

        /// <summary>Carries a <see cref="CharacterSkin"/>.</summary>
        public Template displayModel = null!;

        private readonly Dictionary<Skin, Sprite> portraits = [];

        /// <summary>Nobody buys clothes for an animal that is not there.</summary>
        private bool HasWearer => character == Characters.PLAYER || WarehouseBuilding.objects.Exists(hut =>
            hut.segment is { isOwned: true } && hut.collections.Exists(c => c.spawnedHelpers.Exists(helper => helper.characterID == character)));

        /// <summary>The character as it looks in a skin; taken when it is first asked for.</summary>
        public Sprite PortraitOf(Skin skin)
        {
            if (portraits.TryGetValue(skin, out var known)) return known;
            if (IconRenderer.instance is not { } studio) return skin.icon;
            return portraits[skin] = studio.RenderIconSoon(displayModel, PortraitSize, model => model.GetInChildren<CharacterSkin>()?.SetSkin(skin));
        }

        public bool CanAffordSkin(Skin skin) =>
            skin.unlockMethod == Skin.UnlockMethod.COINS && !skin.isUnlocked && Currencies.money.CanAfford(skin.value) && HasWearer;

        /// <summary>Whether the player should have a look at it.</summary>
        public bool IsOutfitNewlyAvailable(Skin skin) =>
            !ShownInShop(skin) && (skin.unlockMethod == Skin.UnlockMethod.ADS || CanAffordSkin(skin));

        public bool ShownInShop(Skin skin) => Preferences.GetInt($"{character}_{skin.ID}") == 1;

        public void ShowInShop(Skin skin) => Preferences.SetInt($"{character}_{skin.ID}", 1);

        public bool IsNew(Skin skin) => !skin.isUnlocked && HasWearer && IsOutfitNewlyAvailable(skin);
    }
}
