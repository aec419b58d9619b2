using Skin = CharacterManager.Skin;

/// <summary>Dresses a character in its skin, with what the skin can do.</summary>
public sealed partial class CharacterSkin : Component
{
    public BaseCharacter? character;
    public Transform defaultModel = null!;

    /// <summary>The model of a swap, while one is worn.</summary>
    public Transform? customModel;

    /// <summary>The shop's model; it wears locked skins too.</summary>
    public bool isDisplayModel;

    /// <summary>Where each kind of skin goes.</summary>
    public List<PropLocation> skinTypeSetup = [];

    public readonly List<SceneObject> currentObjects = [];

    private float lastSpeedBoost;

    public void SetSkin(Skin? skin)
    {
        if (character == null || skin == null || skin.character != character.characterID)
            return;
        if (!skin.isUnlocked && !isDisplayModel)
            return;
        currentObjects.ForEach(static prop => Scenes.Destroy(prop));
        currentObjects.Clear();
        if (skinTypeSetup.Find(location => location.type == skin.type) is not { } place)
            return;
        Dress(skin, place.targetLocation);
        // Trying something on in the shop helps nobody, and must not take away what the player wears.
        if (!isDisplayModel)
            SetAbility(skin, character);
        EngineLog.Info("set skin");
    }

    protected override void OnCreated()
    {
        character ??= GetInParents<BaseCharacter>();
        ShopManager.onChangeSkin.Add(SetSkin);
    }

    /// <summary>A tick later everybody knows who they are.</summary>
    protected override void OnStarted()
    {
        if (character == null || isDisplayModel || Get<MinigameCharacter>() != null)
            return;
        this.After(0, () => SetSkin(CharacterManager.instance?.GetCharacter(character.characterID)?.activeSkin));
    }

    protected override void OnDestroyed() => ShopManager.onChangeSkin.Remove(SetSkin);

    private void SetAbility(Skin skin, BaseCharacter wearer)
    {
        if (skin.character == CharacterManager.Characters.PLAYER)
            ResourceManager.skinIncomeModifier = 1;
        wearer.harvestSpeedModifier = 1;
        if (wearer.activeSpeedBoosts.Remove(lastSpeedBoost))
            lastSpeedBoost = 0;
        switch (skin.specialAbility)
        {
            case Skin.SpecialAbility.HARVEST_SPEED_BOOST:
                wearer.harvestSpeedModifier = 1 + skin.modifierAmount;
                break;
            case Skin.SpecialAbility.INCOME_BOOST:
                ResourceManager.skinIncomeModifier = 1 + skin.modifierAmount;
                break;
            case Skin.SpecialAbility.SPEED_BOOST:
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
