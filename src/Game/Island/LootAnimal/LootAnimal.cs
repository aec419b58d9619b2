/// <summary>A visitor that offers money to whoever catches it in time.</summary>
public partial class LootAnimal : BaseCharacter
{
    private const float WalkingSpeed = 3;

    /// <summary>How large a copied model is.</summary>
    private const float ModelScale = 0.5f;

    /// <summary>The tutorial's animal waits with so many seconds left.</summary>
    private const float PatientTime = 3;

    private const int CountedSeconds = 10;
    private const float CountHeight = 1.5f;

    public string animalName = "Golden Albatross";
    public MovementType movementType;

    /// <summary>While it follows somebody.</summary>
    public bool alwaysLookAtCamera;

    /// <summary>Walking into it does not open its offer.</summary>
    public bool isClickOnly;

    /// <summary>Seconds until it leaves.</summary>
    public float lifeTime = 6.5f;

    public WalkAgent agent = null!;
    public ModelType modelType;
    public Template? animalTemplate;

    /// <summary>The model itself, with <see cref="ModelType.USE_EXISTING"/>.</summary>
    public SceneObject? animalModel;

    public string idleAnim = "Swim/Fly";
    public string moveAnim = "Swim/Fly";

    /// <summary>Labels above it, hidden once its offer opens.</summary>
    public SceneObject? worldUI;

    public Sprite? locationMarkerIcon;
    public Color locationMarkerColor;

    /// <summary>This badge and the next show on an animal that crosses the screen.</summary>
    public SceneObject? timesTwoText;

    public SceneObject? timesThreeText;

    /// <summary>Points the newcomer to it.</summary>
    public SceneObject? ftueHand;

    public Label? rewardAmountText;
    public UILocationMarker? marker;
    public bool died;
    public Job? currentJob;

    [SetAtRuntime]
    public SceneObject model = null!;
    public float lastSecond;
    public bool debug;
    public bool isOnBoardingAnimal;

    public enum MovementType
    {
        WANDER = 0,
        FOLLOW = 1,

        /// <summary>It crosses the screen, above the world.</summary>
        UI = 2,
    }

    public enum ModelType
    {
        SPAWN = 0,
        USE_EXISTING = 1,
    }

    public void SetJob(Job job) => currentJob = job;

    /// <summary>One frame of its stay, whose last seconds are counted above its head.</summary>
    public virtual void lifeTimeCounter()
    {
        if (wasUiShown || (isOnBoardingAnimal && lifeTime < PatientTime))
            return;
        lifeTime -= Clock.Delta;
        if (lifeTime <= 0)
        {
            OnLifeTimeEnd();
            lifeTime = 0;
        }

        var seconds = MathF.Round(lifeTime);
        if (seconds > CountedSeconds || seconds == lastSecond || movementType == MovementType.UI)
            return;
        lastSecond = seconds;
        FXManager.MakeFloatingText($"{seconds:0}", Transform.Position + new Vector3(0, CountHeight, 0));
    }

    public virtual void OnLifeTimeEnd()
    {
        if (died)
            return;
        died = true;
        currentJob?.EndAndDestroy();
    }

    /// <summary>It goes for good. When nobody asked for its offer, the next one is better, mostly.</summary>
    internal void Leave()
    {
        if (!wasUiShown)
            RaiseMultiplier();
        Scenes.Destroy(Object);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        speed = WalkingSpeed;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (movementType != MovementType.UI)
            marker = UILocationMarkers.AddMarker(Transform, animalName, locationMarkerIcon, locationMarkerColor);
        ShowModel();
        SetJob(
            movementType switch
            {
                MovementType.UI => new UIMovementJob(this),
                MovementType.FOLLOW when Player.instance is { } player => new FollowTargetPos(this, player.Transform),
                _ => new RandomMovementJob(this),
            }
        );
        ftueHand.OrNull()?.SetActive(isOnBoardingAnimal);
    }

    protected override void OnFrame()
    {
        if (GameManager.isMinigameActive && !isOnBoardingAnimal)
        {
            Leave();
            return;
        }

        HearPress();
        agent.Speed = speedModifier * speed;
        currentJob?.Update();
        animation.OrNull()?.SetMovementSpeed(agent.Velocity.Length() / agent.Speed);
        lifeTimeCounter();
    }

    protected override void OnDestroyed()
    {
        ReturnView();
        Scenes.Destroy(marker?.Object);
    }

    private void ShowModel()
    {
        model =
            modelType == ModelType.USE_EXISTING
                ? animalModel!
                : animalTemplate!.Build(Transform, static copy => copy.Transform.LocalScale = new Vector3(ModelScale));
        UpdateAnimation(
            model.Add<CharacterAnimation>(a =>
            {
                a.useIdleAnimation = true;
                a.data =
                [
                    new() { type = CharacterAnimation.Type.IDLE, sequenceName = idleAnim },
                    new() { type = CharacterAnimation.Type.MOVING, sequenceName = moveAnim },
                ];
            })
        );
        // Stood in for it until now.
        Transform.Find("Model")?.Object.SetActive(false);
    }
}
