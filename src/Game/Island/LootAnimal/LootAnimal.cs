/// <summary>An animal that appears for a limited time and offers money if the player catches it.</summary>
public partial class LootAnimal : BaseCharacter
{
    private const float WalkingSpeed = 3;

    /// <summary>The scale of a model built from <see cref="animalTemplate"/>.</summary>
    private const float ModelScale = 0.5f;

    /// <summary>The tutorial animal's countdown stops at this many seconds.</summary>
    private const float TutorialHoldSeconds = 3;

    private const int CountdownSeconds = 10;
    private const float CountdownHeight = 1.5f;

    public string animalName = "Golden Albatross";
    public MovementType movementType;

    /// <summary>Whether the model faces the camera while the animal follows a target.</summary>
    public bool alwaysLookAtCamera;

    /// <summary>Whether only a click opens the offer, and walking into the animal does not.</summary>
    public bool isClickOnly;

    /// <summary>Seconds until the animal leaves.</summary>
    public float lifeTime = 6.5f;

    public WalkAgent agent = null!;
    public ModelType modelType;
    public Template? animalTemplate;

    /// <summary>The model to use with <see cref="ModelType.USE_EXISTING"/>.</summary>
    public SceneObject? animalModel;

    public string idleAnim = "Swim/Fly";
    public string moveAnim = "Swim/Fly";

    /// <summary>The labels above the animal, hidden once its offer opens.</summary>
    public SceneObject? worldUI;

    public Sprite? locationMarkerIcon;
    public Color locationMarkerColor;

    /// <summary>The "x2" badge. It and the "x3" badge are shown only on an animal that crosses the screen.</summary>
    public SceneObject? timesTwoText;

    public SceneObject? timesThreeText;

    /// <summary>The tutorial hand that points at the animal.</summary>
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

        /// <summary>The animal crosses the screen on the UI layer.</summary>
        UI = 2,
    }

    public enum ModelType
    {
        SPAWN = 0,
        USE_EXISTING = 1,
    }

    public void SetJob(Job job) => currentJob = job;

    /// <summary>Counts the lifetime down by one frame and shows the last seconds above the animal.</summary>
    public virtual void lifeTimeCounter()
    {
        if (wasUiShown || (isOnBoardingAnimal && lifeTime < TutorialHoldSeconds))
            return;
        lifeTime -= Clock.Delta;
        if (lifeTime <= 0)
        {
            OnLifeTimeEnd();
            lifeTime = 0;
        }

        var seconds = MathF.Round(lifeTime);
        if (seconds > CountdownSeconds || seconds == lastSecond || movementType == MovementType.UI)
            return;
        lastSecond = seconds;
        FXManager.MakeFloatingText($"{seconds:0}", Transform.Position + new Vector3(0, CountdownHeight, 0));
    }

    public virtual void OnLifeTimeEnd()
    {
        if (died)
            return;
        died = true;
        currentJob?.EndAndDestroy();
    }

    /// <summary>Destroys the animal, and advances the reward multiplier if its offer was never opened.</summary>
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

        HandlePress();
        agent.Speed = speedModifier * speed;
        currentJob?.Update();
        animation.OrNull()?.SetMovementSpeed(agent.Velocity.Length() / agent.Speed);
        lifeTimeCounter();
    }

    protected override void OnDestroyed()
    {
        BorrowedCamera.GiveBack(this);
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
        // Hide the placeholder model.
        Transform.Find("Model")?.Object.SetActive(false);
    }
}
