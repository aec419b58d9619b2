using static MealManager.Meals;

/// <summary>
/// The cooking station. When it is enabled, the player cooks the first meal step by step and then collects a speed boost.
/// </summary>
public sealed partial class CookingBuilding : Building
{
    public const string CollectPlacement = "RV_MINIGAME_COOKING_COLLECT";
    public const string BoostId = "speed";
    public const int BoostSeconds = 30;
    public const int VideoBoostSeconds = 120;

    private const float StepPauseSeconds = 2;

    private static readonly PerHost<Food?> currentFoodState = new();

    /// <summary>Raised at every cut, with its world position.</summary>
    public readonly EventList<Vector3> onCut = new();

    /// <summary>Raised when a step other than the last is done, before the pause.</summary>
    public readonly EventList<Steps> onStepDone = new();

    public readonly List<Food> foodsInPlay = [];

    public Transform Hand = null!;

    [SetAtRuntime]
    public RigidBody handRb = null!;
    public SceneObject Knife = null!;
    public SceneObject Plate = null!;
    public SceneObject Pot = null!;
    public SceneObject Pan = null!;
    public SceneObject choppingBoard = null!;
    public SceneObject completeParticle = null!;

    /// <summary>The confetti after each step, sized for a distance of one unit from the camera.</summary>
    public Particles confetti = null!;

    /// <summary>The models that are shown while the game is not running.</summary>
    public SceneObject idleModels = null!;

    public Transform knifeReadyPos = null!;
    public Transform choppingHandPos = null!;
    public Transform cookingHandPos = null!;
    public Transform handReturnPos = null!;
    public Transform foodChopPos = null!;
    public Transform choppingBoardSpawnPos = null!;
    public Transform choppingBoardSlidePanPos = null!;
    public Transform choppingBoardSlidePlatePos = null!;
    public Transform panHandPos = null!;
    public Transform panReturnPos = null!;
    public Transform panFoodPos = null!;

    public Transform chopCamera = null!;
    public Transform cookCamera = null!;
    public Transform slideCamera = null!;
    public Transform plateCamera = null!;
    public Vector3 offset = new(0, 0.9f, -0.2f);
    public Vector3 lookOffset = new(0, 0.7f, 0);

    /// <summary>The joystick that tilts the pan; the player's unless another is set.</summary>
    [SetAtRuntime]
    public SimpleUIJoystick joystick = null!;

    public DeltaSwipeManager swipeManager = null!;

    public MealManager.Meals? currentMeal;
    public Steps? currentStep;
    public int currentStepIndex;

    /// <summary>Progress within the current step, from 0 to 1.</summary>
    public float stepProgressDT;

    public bool hasStarted;

    /// <summary>True during the pause between two steps.</summary>
    public bool setNextStep;

    public bool isChopping;
    public bool initChop;

    /// <summary>Seconds that the pointer has been held in the boil step.</summary>
    public float cookTime;

    public float panUpDt;
    public float lastPanY;
    public bool initSlideGame;
    public Transform? targetSlidePos;
    public bool isSliding;
    public float finishTimer;

    private readonly CollectChoice collectChoice = new(CollectPlacement, "I_MINIGAME_COOKING_COLLECT");

    public CookingBuilding() => type = Type.COOKING_STATION;

    /// <summary>The station that was enabled last.</summary>
    public static CookingBuilding? activeGame => SceneSingleton<CookingBuilding>.Current;

    public static Food? currentFood
    {
        get => currentFoodState.Value.OrNull();
        private set => currentFoodState.Value = value;
    }

    private static UICookMiniGame Screen => UICookMiniGame.instance!;

    public void StartMinigame()
    {
        currentMeal = MealManager.instance!.meals[0];
        if (hasStarted)
            return;

        UIHudScreen.instance?.HideInstant();
        Screen.Show();
        Screen.SetUpSteps(currentMeal);
        joystick ??= Player.instance!.joystick;
        Player.instance?.Object.SetActive(false);
        collectChoice.Reset();
        BeginStep(0);
        hasStarted = true;
    }

    /// <summary>The handler of the two collect buttons; only the first call of a game counts.</summary>
    public void Collect(bool isTimesThree) =>
        collectChoice.Collect(
            isTimesThree,
            static watched => TimedUpgradeManager.instance?.Add(BoostId, watched ? VideoBoostSeconds : BoostSeconds, permanent: false),
            static () => activeGame?.CompleteGame()
        );

    /// <summary>Resets the kitchen, restores the player, HUD and camera, and ends the mini-game.</summary>
    public void CompleteGame()
    {
        completeParticle.SetActive(false);
        hasStarted = false;
        currentMeal = null;
        currentStep = null;
        currentStepIndex = 0;
        foodsInPlay.ForEach(static food => Scenes.Destroy(food.Object));
        foodsInPlay.Clear();
        finishTimer = 0;
        cookTime = 0;
        Player.instance?.Object.SetActive(true);
        idleModels.SetActive(true);
        Screen.HideCollectButton();
        Screen.Hide();
        UIHudScreen.instance?.Show();
        Hand.Object.SetActive(false);
        BorrowedCamera.GiveBack(this);
        RaftMinigameManager.EndMinigame();
    }

    protected override void OnEnabled()
    {
        foreach (var item in new[] { Knife, Plate, Hand.Object, completeParticle })
            item.SetActive(false);
        SceneSingleton<CookingBuilding>.Current = this;
        Screen.instructions.Text = "";
        handRb = Hand.Get<RigidBody>()!;
        idleModels.SetActive(false);
        StartMinigame();
    }

    protected override void OnFrame()
    {
        if (!hasStarted || currentMeal == null)
            return;

        RunStep(currentStep!);
        if (!setNextStep)
            Screen.SetProgress((currentStepIndex + stepProgressDT) / Math.Max(1, currentMeal.steps.Count - 1), animate: false);
    }

    private void NextStep()
    {
        if (setNextStep)
            return;

        Screen.instructions.Text = "";
        if (currentStepIndex >= currentMeal!.steps.Count - 1)
        {
            Screen.ShowCollectButton();
            return;
        }

        currentStepIndex++;
        if (Camera.Main is { } camera)
            confetti.Transform.Position = camera.Transform.Position + camera.Transform.Forward;
        confetti.Play();
        setNextStep = true;
        onStepDone.Invoke(currentStep!);
        this.After(
            StepPauseSeconds,
            () =>
            {
                BeginStep(currentStepIndex);
                setNextStep = false;
            }
        );
    }

    private void BeginStep(int index)
    {
        if (currentMeal == null)
            return;

        currentStepIndex = index;
        currentStep = currentMeal.steps[index];
        var (anchor, from, to) = currentStep.miniGameType switch
        {
            miniGameTypes.CHOP => (chopCamera, new Vector3(0, 1.1f, -0.2f), new Vector3(0, 0.7f, 0.06f)),
            miniGameTypes.BOIL or miniGameTypes.COOK => (cookCamera, offset, lookOffset),
            miniGameTypes.PLATE => (plateCamera, new Vector3(0, 0.55f, -1), new Vector3(0, -1, 1)),
            _ => (slideCamera, offset, lookOffset),
        };
        BorrowedCamera.Take(this, anchor, from, to, snap: currentStep.miniGameType == miniGameTypes.CHOP);
    }
}
