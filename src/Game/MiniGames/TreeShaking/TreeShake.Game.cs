// The mini-game: positioning the player, converting swipes into shakes, and restoring control at the end.
public partial class TreeShake
{
    private const float MinSwipe = 0.05f;
    private const float ShakeSeconds = 0.5f;
    private const float CooldownSeconds = 0.3f;
    private const string BagFullText = "Bag full!";

    public Transform playerShakePos = null!;
    public Vector3 playerPrevPos;

    /// <summary>True while the mini-game is running.</summary>
    public bool canShake;

    /// <summary>True for a short time after a shake, during which no other shake counts.</summary>
    public bool isCooldown;

    private bool IsReadyToShake => canShake && !isCooldown;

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
