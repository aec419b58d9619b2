using Code.ZPSDKControllers;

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
    private const float MaxRayDistance = 100;
    private const float MaxMultiplier = 3;

    private static readonly PerHost<bool> acceptsTaps = new(static () => true);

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

    /// <summary>
    /// Whether animals can be tapped. The game itself never turns this off; it is there for callers that block taps until the next screen
    /// closes.
    /// </summary>
    public static bool isInteractable
    {
        get => acceptsTaps.Value;
        set => acceptsTaps.Value = value;
    }

    /// <summary>The reward multiplier, from 1 to 3. It rises with each animal that was missed or declined.</summary>
    public static float multiplier
    {
        get => Preferences.GetFloat("LootAnimalMultiplier", 1) is >= 1 and <= MaxMultiplier and var stored ? stored : 1;
        set => Preferences.SetFloat("LootAnimalMultiplier", value);
    }

    public bool wasUiShown { get; private set; }

    /// <summary>Opens the offer in place of the menus that the player may have open.</summary>
    public void Press()
    {
        if (wasUiShown || !isInteractable)
            return;
        if (movementType != MovementType.UI)
        {
            GameManager.HideUpgradeUI();
            if (UIGoldenToolScreen.instance is { isVisible: true } goldenTool)
                goldenTool.Hide();
            if (UIMapScreen.instance is { isVisible: true } map)
                map.Hide();
            if (UIMinimap.instance is { isVisible: true } overview)
                overview.Hide();
        }

        SetLootActive();
    }

    /// <summary>Opens the offer.</summary>
    public virtual void SetLootActive()
    {
        if (movementType != MovementType.UI)
            ShowCloseUp(height: 5);
        if (RemoteParameters.useHiddenAlbatrossPrice)
        {
            UILootScreenAlt.fromAnimal = Object;
            UILootScreenAlt.instance?.Show(animalName, isOnBoardingAnimal);
        }
        else
        {
            UILootScreen.fromAnimal = Object;
            UILootScreen.instance?.Show(animalName, isOnBoardingAnimal);
        }

        worldUI.OrNull()?.SetActive(false);
        Scenes.Destroy(marker?.Object);
        wasUiShown = true;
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

    /// <summary>Raises the multiplier by 1. At the maximum, it has a 50% chance of resetting to 1.</summary>
    public static void RaiseMultiplier()
    {
        var resets = multiplier == MaxMultiplier && Chance.Next(0, 10) <= 4;
        multiplier = resets ? 1 : Math.Min(multiplier + 1, MaxMultiplier);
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

    protected override void OnContactStay(Contact contact)
    {
        if (wasUiShown || isClickOnly || contact.Object.GetInParents<Player>() is not { Enabled: true } player)
            return;

        // The offer waits until no screen is open and the player is not in a dialogue.
        if (!player.isFrozen && Host.Current.Get<OpenScreens>().Top == null)
            SetLootActive();
    }

    protected void ShowCloseUp(float height) =>
        BorrowedCamera.Take(this, Transform, new Vector3(0, height, -3), new Vector3(0, -3.3f, 0), hidesGoods: false);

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

    /// <summary>Checks for a press on the animal, whether it is in the world or on the UI layer.</summary>
    private void HandlePress()
    {
        if (wasUiShown || !Pointer.WentDown || GameUtil.IsPointerOverUi())
            return;
        var camera = movementType == MovementType.UI ? LootAnimalManager.instance?.lootAnimalUICam : Camera.Main;
        if (camera == null)
            return;
        // Check all hits, since the zone of a tree or hut may be in front of the animal.
        var hits = PhysicsRay.All(camera.ScreenToRay(Pointer.Position), MaxRayDistance, 1 << Object.Layer, triggers: true);
        if (hits.Exists(hit => hit.Object.GetInParents<LootAnimal>() == this))
            Press();
    }
}
