/// <summary>The base of everybody who walks the world.</summary>
public abstract class BaseCharacter : Component
{
    public CharacterManager.Characters characterID;
    public string id = "";

    /// <summary>Raised when the animation component is set or replaced.</summary>
    public readonly EventList onSetAnimaton = new();

    public float speed = 5;
    public float harvestSpeedModifier = 1;
    public float speedModifier = 1;
    public readonly List<float> activeSpeedBoosts = [];
    public CharacterDialog? thoughts;
    public Inventory? inventory;
    public CharacterActions? actions;
    public CharacterAnimation? animation;
    public InventoryDisplay? inventoryDisplay;

    public float speedBoost => 1 + activeSpeedBoosts.Sum();

    public virtual float GetHarvestSpeed(ResourceManager.Type resource) => harvestSpeedModifier;

    public virtual bool CanHarvest(ResourceManager.Type resource) => true;

    public virtual void LookAt(Vector3 position) { } // TODO

    public virtual void UpdateAnimation(CharacterAnimation newAnimation) { } // TODO

    public virtual void Save() { } // TODO

    public virtual void Load() { } // TODO

    protected override void OnCreated() { } // TODO

    protected override void OnStarted() { } // TODO
}
