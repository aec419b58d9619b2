/*
 * Dresses a character in a skin and grants the skin's ability. SetSkin is the entry point:
 * ShopManager.onChangeSkin calls it on a change, and OnStarted calls it with the saved skin. It
 * destroys the old props, then ApplySkin replaces the look and SetAbility the bonus. Each step
 * first undoes what the previous skin left in currentObjects, originalMaterials, customModel and
 * lastSpeedBoost.
 */
using Skin = CharacterManager.Skin;

/// <summary>Applies a skin's appearance and special ability to a character.</summary>
public sealed class CharacterSkin : Component
{
    public BaseCharacter? character;
    public Transform defaultModel = null!;

    /// <summary>The replacement model, while a model-swap skin is worn.</summary>
    public Transform? customModel;

    /// <summary>Whether this is the shop's preview model, which can also wear locked skins.</summary>
    public bool isDisplayModel;

    /// <summary>The attachment point for each skin type.</summary>
    public List<PropLocation> skinTypeSetup = [];

    public readonly List<SceneObject> currentObjects = [];

    /// <summary>The renderers changed by a material skin, with their original materials.</summary>
    private readonly List<(MeshRenderer Part, Material Material)> originalMaterials = [];

    /// <summary>
    /// The amount this component last added to the wearer's activeSpeedBoosts, kept because removal
    /// from there is by value.
    /// </summary>
    private float lastSpeedBoost;

    public void SetSkin(Skin? skin)
    {
        // The event isn't specific to one character, so a skin that belongs to another is dropped
        // here.
        if (character == null || skin == null || skin.character != character.characterID)
            return;
        if (!skin.isUnlocked && !isDisplayModel)
            return;
        currentObjects.ForEach(static prop => Scenes.Destroy(prop));
        currentObjects.Clear();
        // Even MATERIAL and MODEL_SWAP, which ignore the targetLocation, need an entry in
        // skinTypeSetup. Without one the method ends here: the old props are gone, but the
        // previous model, materials and ability stay.
        if (skinTypeSetup.Find(location => location.type == skin.type) is not { } attachment)
            return;
        ApplySkin(skin, attachment.targetLocation);
        // A preview in the shop must neither grant an ability nor clear that of the player's current skin.
        if (!isDisplayModel)
            SetAbility(skin, character);
        EngineLog.Info("set skin");
    }

    protected override void OnCreated()
    {
        character ??= GetInParents<BaseCharacter>();
        ShopManager.onChangeSkin.Add(SetSkin);
    }

    /// <summary>Applies the saved skin one tick later, when every character's id has been set.</summary>
    protected override void OnStarted()
    {
        if (character == null || isDisplayModel || Get<MinigameCharacter>() != null)
            return;
        this.After(0, () => SetSkin(CharacterManager.instance?.GetCharacter(character.characterID)?.activeSkin));
    }

    /// <summary>
    /// Pairs with the Add in OnCreated, so that the event stops calling this component once it is
    /// destroyed.
    /// </summary>
    protected override void OnDestroyed() => ShopManager.onChangeSkin.Remove(SetSkin);

    private void ApplySkin(Skin skin, Transform parent)
    {
        // For a swap to another model, the default model isn't shown and bound in between, as it
        // would be hidden again at once.
        RemoveSkin(keepsModel: skin.type == Skin.TYPE.MODEL_SWAP);
        switch (skin.type)
        {
            case Skin.TYPE.MODEL_SWAP:
                defaultModel.Object.SetActive(false);
                customModel = Attach((isDisplayModel ? skin.displayModel : skin.model)!, defaultModel.Parent, skin).Transform;
                BindAnimation(customModel);
                break;
            case Skin.TYPE.MATERIAL:
                ApplyMaterial(skin.material!);
                break;
            default:
                currentObjects.Add(Attach(skin.model!, parent, skin));
                break;
        }
    }

    private void RemoveSkin(bool keepsModel)
    {
        foreach (var (part, material) in originalMaterials)
        {
            // A part can have been destroyed since its material was recorded.
            if (part.IsAlive())
                part.Material = material;
        }

        originalMaterials.Clear();
        if (!customModel.IsAlive())
            return;
        Scenes.Destroy(customModel.Object);
        customModel = null;
        if (keepsModel)
            return;
        defaultModel.Object.SetActive(true);
        BindAnimation(defaultModel);
    }

    private static SceneObject Attach(Template template, Transform? parent, Skin skin) =>
        template.Build(
            parent,
            item =>
            {
                item.Transform.LocalPosition = skin.posOffset;
                item.Transform.LocalAngles = skin.rotationOffset;
            }
        );

    /// <summary>Applies a material to all active mesh parts of the default model.</summary>
    private void ApplyMaterial(Material material)
    {
        foreach (var part in defaultModel.Object.GetAllInChildren<MeshRenderer>())
        {
            // The old material must be read before the next line overwrites it, as RemoveSkin has
            // no other source for it.
            originalMaterials.Add((part, part.Material));
            part.Material = material;
        }
    }

    private void BindAnimation(Transform model)
    {
        // A model without a CharacterAnimation leaves the character's animation as it was.
        if (model.Object.GetInChildren<CharacterAnimation>() is { } animation)
            character!.UpdateAnimation(animation);
    }

    private void SetAbility(Skin skin, BaseCharacter wearer)
    {
        // The income modifier is shared by the whole game, not held per wearer. Resetting it for
        // an animal's skin would wipe out the bonus of the player's skin.
        if (skin.character == CharacterManager.Characters.PLAYER)
            ResourceManager.skinIncomeModifier = 1;
        wearer.harvestSpeedModifier = 1;
        if (wearer.activeSpeedBoosts.Remove(lastSpeedBoost))
            lastSpeedBoost = 0;
        switch (skin.specialAbility)
        {
            case Skin.SpecialAbility.HARVEST_SPEED_BOOST:
                // A modifierAmount of 0.25 gives a factor of 1.25.
                wearer.harvestSpeedModifier = 1 + skin.modifierAmount;
                break;
            case Skin.SpecialAbility.INCOME_BOOST:
                ResourceManager.skinIncomeModifier = 1 + skin.modifierAmount;
                break;
            case Skin.SpecialAbility.SPEED_BOOST:
                // Unlike the two factors above, the bare amount is added, and remembered so that
                // the next skin change can take it out.
                wearer.activeSpeedBoosts.Add(lastSpeedBoost = skin.modifierAmount);
                break;
        }
    }

    public sealed class PropLocation
    {
        public Skin.TYPE type;
        public Transform targetLocation = null!;
    }
}
