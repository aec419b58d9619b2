using Skin = CharacterManager.Skin;

/// <summary>Manages the skin shop's stage and the preview model on it.</summary>
public sealed class ShopManager : Component
{
    private static readonly PerHost<EventList<Skin>> skinChanged = new(static () => new EventList<Skin>());

    /// <summary>One set per character, in the order in which the arrow buttons step through them.</summary>
    public List<ShopSet> shopSets = [];

    public Transform DisplayModelPos = null!;
    public SceneObject? currentDisplayModel;

    public static ShopManager? instance => SceneSingleton<ShopManager>.Current;

    /// <summary>Raised when the player makes an owned skin the active one.</summary>
    public static EventList<Skin> onChangeSkin => skinChanged.Value;

    /// <summary>Puts a character on the stage, facing the player.</summary>
    public void Refresh(CharacterManager.Characters character)
    {
        if (currentDisplayModel.OrNull() is { } before)
            Scenes.Destroy(before);
        currentDisplayModel = shopSets
            .Find(set => set.character == character)
            ?.displayModel.Build(
                DisplayModelPos,
                static model =>
                {
                    model.Transform.LocalPosition = Vector3.Zero;
                    model.Transform.LocalRotation = Angles.Yaw(180);
                }
            );
    }

    public void SelectDisplayModel(Skin skin) => currentDisplayModel?.Get<CharacterSkin>()?.SetSkin(skin);

    protected override void OnCreated() => SceneSingleton<ShopManager>.Current = this;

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
