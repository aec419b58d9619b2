/// <summary>The diving game: jump in, steer the spear into fish on the way down, surface and collect the payout.</summary>
public sealed class DivingGame : SeaGame
{
    public const string CollectPlacement = "RV_MINIGAME_DIVING_COLLECT";

    /// <summary>The one outfit whose spear is held differently.</summary>
    public const string Seafarer = "Seafarer";

    /// <summary>The spear's local angles: under water, after surfacing, and after surfacing in the Seafarer outfit.</summary>
    public static readonly Vector3 SpearDiving = new(0, 200, 15),
        SpearRaised = new(65, 140, 280),
        SeafarerSpearRaised = new(238, -23, 180);

    private const float UnderWaterScale = 1.25f;
    private const float JumpDrop = 2;
    private const float SurfacedHeight = -1.8f;
    private const float SeafarerHeight = -1.09f;

    private static readonly PerHost<double> total = new();

    /// <summary>Lets every kind of fish spawn at every depth; only in debug builds.</summary>
    public bool disableSpawnRestrictionsInEditor;

    public DivingCharacter divingCharacter = null!;

    /// <summary>The spear of the diver's current model.</summary>
    public SceneObject? fishingSpear;

    public Transform diveStartPoint = null!;
    public Transform diveEndPoint = null!;
    public Quaternion originalFishingSpearRot = Angles.ToRotation(SpearDiving);
    public Vector3 originalPlayerPos;
    public Quaternion originalPlayerRot;

    public enum State
    {
        PLATFORM = 0,
        DIVING = 1,
        DESCENDING = 2,
        SURFACING = 3,
        FINISHED = 4,
    }

    /// <summary>The payout of the running or last game.</summary>
    public static double money => total.Value;

    public State state => (State)CurrentPhase;

    protected override UISeaGame Screen => UIDivingGame.instance!;

    protected override Transform SteeredObject => divingCharacter.Transform;

    protected override SceneObject Tool => fishingSpear!;

    protected override Phase CatchingPhase => Phase.Descending;

    protected override Lane CatchableLane => new(X: 4.75f, HalfWidth: 5, Speed: 1.5f);

    protected override Lane BackgroundLane => new(X: -5, HalfWidth: 9, Speed: 4);

#if DEBUG
    protected override bool IgnoresSpawnRestrictions => disableSpawnRestrictionsInEditor;
#else
    protected override bool IgnoresSpawnRestrictions => false;
#endif

    protected override CollectChoice PayoutChoice { get; } = new(CollectPlacement, "I_MINIGAME_DIVING_COLLECT");

    protected override double Money
    {
        get => total.Value;
        set => total.Value = value;
    }

    private static bool IsSeafarer =>
        CharacterManager.instance?.GetCharacter(CharacterManager.Characters.PLAYER)?.activeSkin?.ID == Seafarer;

    public override void StartMinigame()
    {
        divingCharacter.Get<MinigameCharacter>()!.WearPlayerSkin();
        Spear.SetSpear(this);
        OpenScreen();
        BorrowedCamera.Take(this, SteeredObject, new Vector3(3, 3.5f, -6), new Vector3(-0.38f, 0.67f, -0.6f));
        SteeredObject.Position = originalPlayerPos;
        SteeredObject.Rotation = originalPlayerRot;
        SteeredObject.LocalScale = Vector3.One;
        divingCharacter.Idle();
        if (!IsSeafarer)
            Tool.Transform.LocalRotation = originalFishingSpearRot;
        ResetGame();
    }

    public override void DoCast()
    {
        helpTip.SetActive(false);
        CurrentPhase = Phase.Launching;
        SoundManager.PlayClip("cast");
        divingCharacter.Dive(
            Jump,
            () =>
            {
                SteeredObject.LocalScale = new Vector3(UnderWaterScale);
                if (!IsSeafarer)
                    Tool.Transform.LocalAngles = SpearDiving;
                SwitchToUnderwaterView();
            }
        );
    }

    protected override void OnCreated()
    {
        SaveCameraPose();
        originalPlayerPos = SteeredObject.Position;
        originalPlayerRot = SteeredObject.Rotation;
    }

    protected override Vector3 FindCameraGap() => new(0, 4, -10);

    protected override void OnEnteredWater() => Screen.ShowFishCounter(true);

    protected override void Descend()
    {
        Screen.SetFishes(caughtFish.Count);
        MoveUp(-CatchingSpeed);
        FollowWithCamera(lead: 0, frames: 10);
        if (ShowDepth() < 1)
            return;
        SteeredObject.Rotation *= Angles.ToRotation(0, 0, 180);
        CurrentPhase = Phase.Surfacing;
        SoundManager.PlayClip("bubbles");
    }

    protected override void Surface()
    {
        MoveUp(FastSpeed);
        FollowWithCamera(lead: 7, frames: 15);
        ShowDepth();
        if (Height > SurfacedHeight)
            FinishDive();
        else if (Height > NearSurfaceHeight)
            TreadWater();
    }

    private void Jump(float progress) =>
        SteeredObject.Position =
            Vector3.Lerp(diveStartPoint.Position, diveEndPoint.Position, Math.Clamp(progress, 0, 1))
            - new Vector3(0, JumpDrop * Math.Clamp((progress - 0.5f) * 2, 0, 1), 0);

    private void TreadWater()
    {
        SwitchToSurfaceView();
        BorrowedCamera.Take(this, SteeredObject, new Vector3(6, 3.35f, -3), new Vector3(1, 2, -0.6f));
        SteeredObject.LocalScale = Vector3.One;
        SteeredObject.LocalAngles = new Vector3(0, 27.5f, 0);
        if (!IsSeafarer)
            Tool.Transform.LocalAngles = SpearRaised;
        divingCharacter.TreadWater();
    }

    private void FinishDive()
    {
        bubbleStreamParticles?.SetActive(false);
        StopSteering();
        SoundManager.PlayClip("splash");
        if (IsSeafarer)
        {
            SteeredObject.LocalPosition = SteeredObject.LocalPosition with { Y = SeafarerHeight };
            Tool.Transform.LocalAngles = SeafarerSpearRaised;
        }

        Finish();
    }
}
