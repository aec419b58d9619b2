using Code.ZPSDKControllers;

/// <summary>A fruit tree that fills up over time and is emptied in a mini-game, one shake for each swipe.</summary>
public class TreeShake : Building
{
    private const float MinSwipe = 0.05f;
    private const float ShakeSeconds = 0.5f;
    private const float CooldownSeconds = 0.3f;
    private const string BagFullText = "Bag full!";

    public readonly EventList onBeginProduction = new();
    public readonly EventList onProduce = new();
    public readonly EventList onProductionComplete = new();
    public readonly EventList onBeginHarvest = new();
    public readonly EventList onHarvest = new();
    public readonly EventList onHarvestComplete = new();

    public State state;
    public int currentProduction;
    public int maxProduction = 10;

    /// <summary>Seconds from empty to full.</summary>
    public float timeToMaxProduction = 5;

    /// <summary>Game time at which the last unit grew.</summary>
    public float lastProduce;

    public bool allowProduction = true;

    /// <summary>Seconds before an emptied tree starts growing fruit again.</summary>
    public float timeToProductionAfterHarvest = 10;

    public int minHarvestYield = 1;
    public int maxHarvestYield = 1;
    public ResourceManager.Type resourceType;

    /// <summary>The game's trigger zone; active only while the tree is not growing.</summary>
    public SceneObject interactionPoint = null!;

    public ProductionAnimation? productionAnimation;
    public ProductionAnimation? harvestAnimation;
    public Animator anim = null!;

    /// <summary>The sign that is shown while the tree is full; contains a <see cref="UIInventoryDisplayItem"/>.</summary>
    public SceneObject? UIHarvestPrompt;

    public Transform playerShakePos = null!;
    public Vector3 playerPrevPos;

    /// <summary>True while the mini-game is running.</summary>
    public bool canShake;

    /// <summary>True for a short time after a shake, during which no other shake counts.</summary>
    public bool isCooldown;

    public TreeShake() => type = Type.TREE_SHAKE;

    public enum State
    {
        PRODUCING = 0,

        /// <summary>Full and waiting to be shaken.</summary>
        HARVESTING = 1,

        SHAKING = 2,
    }

    public float productionDt => currentProduction / (float)maxProduction;

    private bool IsReadyToShake => canShake && !isCooldown;

    /// <summary>Harvests one shake's yield, and ends the game when the tree is empty.</summary>
    public virtual void DoHarvest(BaseCharacter character)
    {
        if (character is Player { inventory.isFull: true })
        {
            EndWithFullInventory(character);
            return;
        }

        if (currentProduction > 0)
        {
            if (currentProduction == maxProduction)
                onBeginHarvest.Invoke();
            var amount = Math.Min(currentProduction, Chance.Between(minHarvestYield, maxHarvestYield));
            currentProduction -= amount;
            character.LookAt(Transform.Position);
            OnHarvest(amount);
            if (currentProduction > 0)
                return;
        }

        state = State.PRODUCING;
        allowProduction = false;
        this.After(timeToProductionAfterHarvest, BeginProduction);
        OnHarvestComplete();
    }

    public virtual void BeginProduction()
    {
        allowProduction = true;
        UIHarvestPrompt?.SetActive(false);
        onBeginProduction.Invoke();
        UpdateModelProduction();
    }

    /// <summary>
    /// Handles one shake's yield. The fruit is not added to an inventory here; the harvest animation drops it as pickups.
    /// </summary>
    public virtual void OnHarvest(int amount)
    {
        HapticUtil.Haptic(HapticKind.LightImpact);
        onHarvest.Invoke();
        UpdateModelHarvest();
    }

    public virtual void OnProduce()
    {
        onProduce.Invoke();
        UpdateModelProduction();
    }

    public virtual void OnProductionComplete()
    {
        state = State.HARVESTING;
        onProductionComplete.Invoke();
    }

    public virtual void OnHarvestComplete()
    {
        UIHarvestPrompt?.SetActive(false);
        onHarvestComplete.Invoke();
        EndGame();
    }

    public virtual void UpdateModelProduction() => productionAnimation?.SetDelta(productionDt, ResourceManager.Type.WOOD);

    public virtual void UpdateModelHarvest() => harvestAnimation?.SetDelta(productionDt, resourceType);

    /// <summary>Starts the mini-game.</summary>
    public void Begin()
    {
        var player = Player.instance!;
        state = State.SHAKING;
        canShake = true;
        playerPrevPos = player.GroundPosition;
        player.Teleport(playerShakePos.Position);
        player.LookAt(Transform.Position);
        player.animation?.ForcePlayHitAnimation(CharacterAnimation.Type.TREE_SHAKE, 1, overrideCurrentForce: true);
        player.Enabled = false;
        BorrowedCamera.Take(this, player.Transform, new Vector3(5.6f, 3.4f, -6.01f), new Vector3(1.12f, 2.86f, -1.12f), hidesGoods: true);
        UIHudScreen.instance?.HideInstant();
        UIShakeTree.instance?.Show();
    }

    /// <param name="swipe">The swipe's signed length, as a fraction of the screen's width.</param>
    public void Shake(float swipe)
    {
        if (MathF.Abs(swipe) > MinSwipe && state == State.SHAKING)
        {
            UIShakeTree.instance?.SetProgress(1 - productionDt);
            SetPlayerAnimationSpeed(1);
            SimpleAnimation.AnimateLinear(ShakeSeconds, _ => Sway(), FinishShake);
        }

        // Reset the swipe, so that a continued drag produces further swipes.
        this.After(0, SimpleSwipeManager.ResetSwipe);
    }

    protected override void OnStarted()
    {
        if (!RemoteParameters.useMinigames)
        {
            Object.SetActive(false);
            interactionPoint.SetActive(false);
        }

        UIHarvestPrompt?.SetActive(false);
        UIHarvestPrompt
            ?.GetInChildren<UIInventoryDisplayItem>(includeInactive: true)
            ?.icon.Sprite = ResourceManager.GetData(resourceType)?.icon;
        SimpleSwipeManager.onSwipe.Add(Shake);
        // The first shake would end the game and waste its cooldown, or the video that skipped it.
        interactionPoint
            .Get<TriggerMinigameMenu>()
            ?.GetObstacle = static () => Player.instance is { inventory.isFull: true } ? BagFullText : null;
    }

    protected override void OnFrame()
    {
        interactionPoint.SetActive(state != State.PRODUCING);
        if (!interactionPoint.ActiveSelf)
            interactionPoint.Get<TriggerMinigameMenu>()?.WatchForExit();
        if (state != State.PRODUCING || !allowProduction || currentProduction >= maxProduction)
            return;
        if (Clock.Time - lastProduce <= timeToMaxProduction / maxProduction)
            return;

        lastProduce = (float)Clock.Time;
        currentProduction++;
        OnProduce();
        if (currentProduction < maxProduction)
            return;

        UIHarvestPrompt?.SetActive(true);
        OnProductionComplete();
    }

    protected override void OnDestroyed() => SimpleSwipeManager.onSwipe.Remove(Shake);

    protected override void OnAppQuit()
    {
        if (state != State.SHAKING || Player.instance is not { } player)
            return;

        player.Teleport(playerPrevPos);
        player.Save();
    }

    private static void SetPlayerAnimationSpeed(float speed) => Player.instance?.animation?.Get<Animator>()?.Speed = speed;

    private void Sway()
    {
        if (IsReadyToShake)
            anim.SetBool("Shake", true);
    }

    private void FinishShake()
    {
        if (!IsReadyToShake)
            return;

        SetPlayerAnimationSpeed(0);
        anim.SetBool("Shake", false);
        DoHarvest(Player.instance!);
        isCooldown = true;
        this.After(CooldownSeconds, () => isCooldown = false);
    }

    /// <summary>Ends the game because the player's inventory is full. The tree keeps its remaining fruit.</summary>
    private void EndWithFullInventory(BaseCharacter player)
    {
        if (!canShake)
            return;

        state = currentProduction >= maxProduction ? State.HARVESTING : State.PRODUCING;
        UIHarvestPrompt?.SetActive(state == State.HARVESTING);
        EndGame();
        FXManager.MakeFloatingText(BagFullText, player.Transform.Position + (Vector3.UnitY * 2.5f));
    }

    private void EndGame()
    {
        var player = Player.instance!;
        BorrowedCamera.GiveBack(this);
        player.Enabled = true;
        player.actions?.CancelAllActivities();
        player.animation?.OnAnimationFinished();
        player.Teleport(playerPrevPos);
        UIHudScreen.instance?.Show();
        UIShakeTree.instance?.Hide();
        canShake = false;
        RaftMinigameManager.EndMinigame();
    }
}
