/// <summary>
/// The base of diving and fishing: the hold-and-release start, the descent to a target depth and the ascent under a second camera, the
/// fish, and the payout.
/// </summary>
public abstract partial class SeaGame : RaftMinigameController
{
    /// <summary>Vertical speeds in units per second: slow while fish can be caught, fast otherwise.</summary>
    protected const float FastSpeed = 15,
        SlowSpeed = 5;

    /// <summary>The height above which the ascent switches back to the main camera.</summary>
    protected const float NearSurfaceHeight = -5;

    private const float FishZoneTop = -10;
    private const float MinTargetDepth = 15;
    private const float TilesAtMaxDepth = 100;
    private const float SteerStep = 2,
        SteerLimit = 3;

    /// <summary>Fixes the target depth at <see cref="targetDepthInEditor"/>, for debugging.</summary>
    public bool overrideTargetDepthInEditor;
    public float targetDepthInEditor = 50;

    /// <summary>The depth that is reached with 100 owned tiles.</summary>
    public float maxDepth = 150;

    public DeltaSwipeManager swipeManager = null!;

    /// <summary>The instruction that is shown until the player releases the hold.</summary>
    public SceneObject helpTip = null!;

    /// <summary>The depth at which the descent ends.</summary>
    public float targetDepth;

    /// <summary>Seconds of holding that fill the meter.</summary>
    public float maxCastDuration = 2;

    /// <summary>Seconds for which the pointer has been held so far.</summary>
    public float castTime;

    /// <summary>The phases of a game. The values match those of each subclass's <c>State</c> enum.</summary>
    protected enum Phase
    {
        Platform,
        Launching,
        Descending,
        Surfacing,
        Finished,
    }

    public bool IsWaitingForHold => CurrentPhase == Phase.Platform;

    /// <summary>Whether a drag moves the spear or hook now.</summary>
    public bool IsSteerable => CurrentPhase == CatchingPhase;

    protected Phase CurrentPhase { get; set; }

    protected abstract UISeaGame Screen { get; }

    /// <summary>The object that descends and is steered: the diver or the hook.</summary>
    protected abstract Transform SteeredObject { get; }

    /// <summary>The phase in which the player steers and fish are caught.</summary>
    protected abstract Phase CatchingPhase { get; }

    protected float Height => SteeredObject.Position.Y;

    /// <summary>The speed while fish can be caught.</summary>
    protected float CatchingSpeed => Height >= FishZoneTop ? FastSpeed : SlowSpeed;

    /// <summary>Begins the jump or the cast.</summary>
    public abstract void DoCast();

    public virtual void CalculateTargetDepth() =>
        targetDepth = overrideTargetDepthInEditor
            ? targetDepthInEditor
            : ((maxDepth - MinTargetDepth) / TilesAtMaxDepth * BaseWorldSegment.numOwnedTiles) + MinTargetDepth;

    /// <param name="delta">The swipe since the last report, from -1 to 1.</param>
    public void Movement(float delta)
    {
        if (IsSteerable)
        {
            var position = SteeredObject.LocalPosition;
            SteeredObject.LocalPosition = position with { Z = Math.Clamp(position.Z + (SteerStep * delta), -SteerLimit, SteerLimit) };
        }

        swipeManager.ResetSwipe();
    }

    protected abstract void Descend();

    protected abstract void Surface();

    /// <summary>Called in every frame of the hold.</summary>
    protected virtual void OnHold(float fill) { }

    /// <summary>Shows the screen with its meter, and hides the HUD and the player.</summary>
    protected void OpenScreen()
    {
        Screen.Show();
        Screen.ShowMeter();
        UIHudScreen.instance?.panel.SetActive(false);
        Player.instance?.Object.SetActive(false);
    }

    /// <summary>Resets the state of the last game and spawns new fish.</summary>
    protected void ResetGame()
    {
        CurrentPhase = Phase.Platform;
        castTime = 0;
        Money = 0;
        PayoutChoice.Reset();
        RemoveFish();
        helpTip.SetActive(true);
        bubbleBlastParticles.SetActive(false);
        bubbleStreamParticles?.SetActive(false);
        Screen.SetMoney(0);
        Screen.SetDistance(0, 0);
        cameraVelocity = Vector3.Zero;
        ResetDiveCamera();
        CalculateTargetDepth();
        GenerateCollectableFish();
        GenerateBackgroundFish();
    }

    protected void MoveUp(float speed) => SteeredObject.Position += new Vector3(0, speed * Clock.Delta, 0);

    /// <returns>The current depth as a fraction of the target depth.</returns>
    protected float ShowDepth()
    {
        var depth = -Math.Min(Height, 0);
        Screen.SetDistance(depth / targetDepth, (int)depth);
        return depth / targetDepth;
    }

    protected void StopSteering() => swipeManager.onSwipe.Remove(Movement);

    protected override void OnStarted() => mainCam = Camera.Main;

    protected override void OnFrame()
    {
        if (IsWaitingForHold)
            UpdateHold();
        else if (CurrentPhase == Phase.Descending)
            Descend();
        else if (CurrentPhase == Phase.Surfacing)
            Surface();
        Screen.steeringHint.SetActive(IsSteerable);
    }

    protected override void OnDisabled()
    {
        if (!this.IsAlive())
            return;
        RemoveFish();
        RemovePickupEffects();
        Player.instance?.Object.SetActive(true);
        BorrowedCamera.GiveBack(this);

        // The remaining clean-up is needed only if the game did not end through a collect button.
        cameraMove.OrNull()?.Stop();
        StopSteering();
        UseRaftCamera();
        Screen.HideInstant();
        UIHudScreen.instance?.panel.SetActive(true);
    }

    private void UpdateHold()
    {
        if (Pointer.WentUp || castTime >= maxCastDuration)
        {
            Screen.Release(castTime / maxCastDuration);
            DoCast();
        }
        else if (Pointer.IsHeld)
        {
            castTime += Clock.Delta;
            Screen.SetMeter(castTime / maxCastDuration);
            OnHold(castTime / maxCastDuration);
        }
    }
}
