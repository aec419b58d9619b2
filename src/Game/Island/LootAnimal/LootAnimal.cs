/// <summary>A visitor that offers money to whoever catches it in time.</summary>
public partial class LootAnimal : BaseCharacter
{
    private static readonly PerHost<bool> acceptsTaps = new(static () => true);

    public string animalName = "Golden Albatross";
    public MovementType movementType;
    public bool alwaysLookAtCamera;

    /// <summary>Walking into it does not open its offer.</summary>
    public bool isClickOnly;

    public float lifeTime = 6.5f;
    public WalkAgent agent = null!;
    public ModelType modelType;
    public Template? animalTemplate;

    /// <summary>The model itself, with <see cref="ModelType.USE_EXISTING"/>.</summary>
    public SceneObject? animalModel;

    public string idleAnim = "Swim/Fly";
    public string moveAnim = "Swim/Fly";
    public SceneObject? worldUI;
    public Sprite? locationMarkerIcon;
    public Color locationMarkerColor;
    public SceneObject? timesTwoText;
    public SceneObject? timesThreeText;
    public SceneObject? ftueHand;
    public Label? rewardAmountText;
    public UILocationMarker? marker;
    public Job? currentJob;
    public bool debug;
    public bool isOnBoardingAnimal;
    public bool wasUiShown;

    public enum MovementType
    {
        WANDER = 0,
        FOLLOW = 1,
        UI = 2,
    }

    public enum ModelType
    {
        SPAWN = 0,
        USE_EXISTING = 1,
    }

    public static bool isInteractable
    {
        get => acceptsTaps.Value;
        set => acceptsTaps.Value = value;
    }

    /// <summary>1 to 3: grows with each animal that was missed or refused.</summary>
    public static float multiplier
    {
        get => Preferences.GetFloat("LootAnimalMultiplier", 1);
        set => Preferences.SetFloat("LootAnimalMultiplier", value);
    }

    public void SetJob(Job job) => currentJob = job;

    public virtual void lifeTimeCounter() { } // TODO

    /// <summary>Opens the offer.</summary>
    public virtual void SetLootActive() { } // TODO

    public virtual void OnLifeTimeEnd() { } // TODO
}
