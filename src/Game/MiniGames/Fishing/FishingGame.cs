/// <summary>The fishing game: cast, let the hook sink, steer it into fish on the way up, and collect the payout.</summary>
public sealed class FishingGame : SeaGame
{
    public const string CollectPlacement = "RV_MINIGAME_FISHING_COLLECT";

    private const float MaxTargetDepth = 60;
    private const float HookRadius = 0.2f;
    private const float CastHeight = 5.5f;
    private const float HaulStep = 5;

    private static readonly PerHost<double> total = new();
    private static readonly PerHost<FishingGame?> started = new();
    private static readonly Vector3 sideOffset = new(6, 3.35f, -3),
        sideLookOffset = new(-0.38f, 0.67f, -0.6f);

    /// <summary>Lets every kind of fish spawn at every depth.</summary>
    public bool disableSpawnRestrictions;

    public FishingCharacter fishingCharacter = null!;
    public CastCameraAngles castCamera;

    /// <summary>The hook of the angler's current rod. The next two fields are its tip and its reel.</summary>
    public SceneObject? fishingHook;
    public SceneObject? fishingRod;
    public SceneObject? fishingReel;

    public Transform fishingHookLandTransform = null!;
    public LineRenderer fishingLineRenderer = null!;
    public Vector3 originalFishingHookPos;
    public Quaternion originalFishingHookRot;

    /// <summary>True from the start of the game until its payout has been collected.</summary>
    public bool init;

    /// <summary>Whether the original poses have been saved.</summary>
    public bool setPos;

    public enum State
    {
        PLATFORM = 0,
        CASTING = 1,
        DESCENDING = 2,
        SURFACING = 3,
        FINISHED = 4,
    }

    /// <summary>The angle from which the main camera shows the angler.</summary>
    public enum CastCameraAngles
    {
        FRONT_ON = 0,
        SIDE_ON = 1,
    }

    /// <summary>The game that was started last.</summary>
    public static FishingGame? activeGame => started.Value;

    /// <summary>The payout of the running or last game.</summary>
    public static double money => total.Value;

    public State state => (State)CurrentPhase;

    protected override UISeaGame Screen => UIFishingGame.instance!;

    protected override Transform SteeredObject => Tool.Transform;

    protected override SceneObject Tool => fishingHook!;

    protected override Phase CatchingPhase => Phase.Surfacing;

    protected override Lane CatchableLane => new(X: 5, HalfWidth: 3, Speed: 1);

    protected override Lane BackgroundLane => new(X: -5, HalfWidth: 6, Speed: 3);

    protected override bool IgnoresSpawnRestrictions => disableSpawnRestrictions;

    protected override CollectChoice PayoutChoice { get; } = new(CollectPlacement, "I_MINIGAME_FISHING_COLLECT");

    protected override double Money
    {
        get => total.Value;
        set => total.Value = value;
    }

    private bool IsFrontOn => castCamera == CastCameraAngles.FRONT_ON;

    public override void StartMinigame()
    {
        started.Value = this;

        // A cast detaches the hook from its rod, so it would not be destroyed with the old model.
        Scenes.Destroy(fishingHook);
        fishingCharacter.Get<MinigameCharacter>()!.WearPlayerSkin();
        FishingRod.SetRod(this);
        PrepareHook();
        OpenScreen();
        LookAtAngler(frontOffset: new Vector3(0.67f, 8, -10), frontLook: new Vector3(0, 1, 0));
        fishingCharacter.Idle();
        ResetGame();
        init = true;
    }

    public override void CalculateTargetDepth()
    {
        base.CalculateTargetDepth();
        if (!overrideTargetDepthInEditor)
            targetDepth = Math.Clamp(targetDepth, 0, MaxTargetDepth);
    }

    public override void DoCast()
    {
        helpTip.SetActive(false);
        CurrentPhase = Phase.Launching;
        SoundManager.PlayClip("cast");
        fishingCharacter.CastLine(
            Fly,
            () =>
            {
                SoundManager.PlayClip("splash");
                SwitchToUnderwaterView();
            }
        );
    }

    public void DrawFishingLine() =>
        fishingLineRenderer.SetPoints(fishingReel!.Transform.Position, fishingRod!.Transform.Position, SteeredObject.Position);

    protected override void OnFrame()
    {
        if (init)
            base.OnFrame();
    }

    protected override void OnLateFrame()
    {
        if (init)
            DrawFishingLine();
    }

    /// <summary>Winds up the rod; the wind-up is complete when the meter is half full.</summary>
    protected override void OnHold(float fill) => fishingCharacter.PlayPartialCast(Math.Clamp(2 * fill, 0, 1) * FishingCharacter.WindUp);

    protected override void OnCollected() => init = false;

    protected override Vector3 FindCameraGap() => camera.Transform.Position - SteeredObject.Position;

    protected override void Descend()
    {
        MoveUp(-FastSpeed);
        FollowWithCamera(lead: -4, frames: 10);
        if (ShowDepth() < 1)
            return;
        SteeredObject.LocalAngles = Vector3.Zero;
        CurrentPhase = Phase.Surfacing;
        Screen.ShowFishCounter(true);
        SoundManager.PlayClip("reel");
    }

    protected override void Surface()
    {
        Screen.SetFishes(caughtFish.Count);
        MoveUp(CatchingSpeed);
        FollowWithCamera(lead: 1, frames: 5);
        ShowDepth();
        if (Height >= (IsFrontOn ? 4 : 1.5f))
            Finish();
        else if (Height > 0)
            HaulIn();
        else if (Height > NearSurfaceHeight)
            ShowAngler();
    }

    private void PrepareHook()
    {
        if (Tool.Get<FreeBody>() == null)
            Tool.Add<FreeBody>(static body => body.IsKinematic = true);
        if (Tool.Get<CircleCollider>() == null)
            Tool.Add<CircleCollider>(static c => c.Radius = HookRadius);
        Tool.Layer = Layers.Of("Net");
        if (!setPos)
        {
            SaveCameraPose();
            originalFishingHookPos = SteeredObject.LocalPosition;
            originalFishingHookRot = SteeredObject.LocalRotation;
            setPos = true;
        }

        SteeredObject.SetParent(fishingRod!.Transform);
        SteeredObject.LocalPosition = originalFishingHookPos;
        SteeredObject.LocalRotation = originalFishingHookRot;
    }

    private void LookAtAngler(Vector3 frontOffset, Vector3 frontLook)
    {
        if (IsFrontOn)
            BorrowedCamera.Take(this, fishingCharacter.Transform, frontOffset, frontLook);
        else if (castCamera == CastCameraAngles.SIDE_ON)
            BorrowedCamera.Take(this, fishingCharacter.Transform, sideOffset, sideLookOffset);
    }

    /// <summary>Moves the hook along its arc: up in the first half of the throw, down to the water in the second.</summary>
    private void Fly(float progress)
    {
        if (progress <= FishingCharacter.WindUp)
            return;
        var from = SteeredObject.Position;
        SteeredObject.SetParent(Transform);
        SteeredObject.LocalRotation = Quaternion.Identity;

        var thrown = Math.Clamp((progress - FishingCharacter.WindUp) / (1 - FishingCharacter.WindUp), 0, 1);
        var to = Vector3.Lerp(from, fishingHookLandTransform.Position, thrown);
        to.Y = thrown < 0.5f ? float.Lerp(from.Y, CastHeight, 2 * thrown) : float.Lerp(CastHeight, 0, (2 * thrown) - 1);
        SteeredObject.Position = to;
        EngineLog.Info($"Progress: {progress:F2} | Actual Progress: {thrown:F2} x: {to.X:F2} y: {to.Y:F2} z: {to.Z:F2}");
    }

    private void ShowAngler()
    {
        SwitchToSurfaceView();
        LookAtAngler(frontOffset: new Vector3(0.67f, 7.5f, -8.5f), frontLook: new Vector3(0, 1.4f, 0));
        if (castCamera == CastCameraAngles.SIDE_ON)
            SteeredObject.LocalAngles = new Vector3(0, -80, 0);
    }

    /// <summary>Moves the hook under the rod's tip once it is above the water.</summary>
    private void HaulIn()
    {
        if (bubbleStreamParticles is { ActiveSelf: true } trail)
        {
            trail.SetActive(false);
            StopSteering();
            SoundManager.PlayClip("splash");
        }

        var offset = new Vector3(IsFrontOn ? 2 : 1.25f, SteeredObject.LocalPosition.Y, 0) - SteeredObject.LocalPosition;
        SteeredObject.LocalPosition += offset.Length() <= HaulStep ? offset : Vector3.Normalize(offset) * HaulStep;
    }
}
