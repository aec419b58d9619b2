/// <summary>The base class of all characters.</summary>
public abstract class BaseCharacter : Component
{
    /// <summary>The maximum distance from the middle of the world at which a stored position is valid.</summary>
    private const float MaxStoredDistance = 500;

    public CharacterManager.Characters characterID;
    public string id = "";

    /// <summary>Raised when the animation component is set or replaced.</summary>
    public readonly EventList onSetAnimaton = new();

    /// <summary>Walking speed in units per second.</summary>
    [Range(1, 15)]
    public float speed = 5;

    [Range(0.25f, 5)]
    public float harvestSpeedModifier = 1;

    /// <summary>A speed multiplier that zones set while the character is inside.</summary>
    [Range(0.1f, 3)]
    public float speedModifier = 1;

    /// <summary>Speed bonuses as fractions of the base speed; they add up.</summary>
    public readonly List<float> activeSpeedBoosts = [];

    public CharacterDialog? thoughts;
    public Inventory? inventory;
    public CharacterActions? actions;
    public CharacterAnimation? animation;
    public InventoryDisplay? inventoryDisplay;

    public float speedBoost
    {
        get
        {
            var sum = 1f;
            foreach (var boost in activeSpeedBoosts)
                sum += boost;
            return sum;
        }
    }

    private string StorageKey => "character-" + Object.Name;

    public virtual float GetHarvestSpeed(ResourceManager.Type resource) => harvestSpeedModifier;

    public virtual bool CanHarvest(ResourceManager.Type resource) => true;

    /// <summary>Turns to face a position, around the vertical axis only.</summary>
    public virtual void LookAt(Vector3 position) => Transform.LookAt(position with { Y = Transform.Position.Y });

    /// <summary>Replaces the animation component, as after a model swap.</summary>
    public virtual void UpdateAnimation(CharacterAnimation newAnimation)
    {
        animation?.onAnimationHit.RemoveAll();
        animation = newAnimation;
        EngineLog.Info("updated Anim");
        onSetAnimaton.Invoke();
    }

    public virtual void Save() => Preferences.SetText(StorageKey, RecordJson.Write(new SavedState { position = Transform.Position }));

    public virtual void Load()
    {
        var stored = Preferences.GetText(StorageKey);
        if (stored.Length == 0 || !StoredText.TryRead<SavedState>(stored, out var saved))
            return;
        if (saved!.position.Length() <= MaxStoredDistance)
            Transform.Position = saved.position;
    }

    protected override void OnCreated()
    {
        inventoryDisplay = GetInChildren<InventoryDisplay>();
        animation = GetInChildren<CharacterAnimation>();
        thoughts = GetInChildren<CharacterDialog>();
        actions = Get<CharacterActions>();
    }

    protected override void OnStarted()
    {
        if (inventory != null)
            inventoryDisplay?.SetInventory(inventory);
        onSetAnimaton.Invoke();
    }

    /// <summary>The saved state of a character.</summary>
    private sealed class SavedState
    {
        public Vector3 position;
    }
}
