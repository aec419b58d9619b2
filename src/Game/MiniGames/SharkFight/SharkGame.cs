/// <summary>The shark fight: every tap strikes the shark that bites at the treasure chest. It pays nothing.</summary>
public sealed class SharkGame : RaftMinigameController
{
    /// <summary>
    /// With the default requirement of 40, six taps deal 36 damage and the seventh reaches 42 and
    /// wins.
    /// </summary>
    private const int DamagePerTap = 6;
    private const float VictorySeconds = 3;

    /// <summary>The camera's offset from <see cref="fpvCamera"/> during the fight.</summary>
    public static readonly Vector3 FightOffset = new(-1, 0.51f, 0);

    /// <summary>The offset of the camera's look-at point from <see cref="fpvCamera"/>.</summary>
    public static readonly Vector3 FightLookOffset = new(0, 0.2f, 0.1f);

    /// <summary>
    /// Raised at the end of a strike but before the win check, so on the deciding strike it comes
    /// ahead of onWin, while completed is still false.
    /// </summary>
    public readonly EventList onHit = new();
    public readonly EventList onWin = new();

    /// <summary>The total damage that defeats the shark.</summary>
    public int numberOfTapsRequired = 40;

    /// <summary>Whether the fight is shown in first-person view.</summary>
    public bool useFPVMode = true;

    public Transform thirdPersonCamera = null!;
    public Transform fpvCamera = null!;

    /// <summary>The shark's health.</summary>
    public ProgressBar progressBar = null!;

    public Animator characterAnimator = null!;
    public Animator fpvAnimator = null!;
    public Animator sharkAnimator = null!;
    public SceneObject biteParticles = null!;
    public SceneObject deathParticles = null!;
    public List<SceneObject> hitParticles = [];
    public List<SceneObject> fpvHitParticles = [];
    public SceneObject chestMoneyCanvas = null!;

    /// <summary>The damage dealt so far.</summary>
    public int currentTaps;

    /// <summary>
    /// Set by Win and cleared by DoReset. While it is true, OnFrame ignores taps, so the victory
    /// scene can't be struck again or started twice.
    /// </summary>
    public bool completed;

    public override void StartMinigame()
    {
        DoReset();
        // OnDisabled shows the player again and gives the camera back, while the HUD hidden below
        // returns in Win's delayed callback.
        Player.instance?.Object.SetActive(false);
        BorrowedCamera.Take(this, fpvCamera, FightOffset, FightLookOffset, snap: true);
        UIHudScreen.instance?.HideInstant();
    }

    /// <summary>Resets the fight to its initial state.</summary>
    public void DoReset()
    {
        currentTaps = 0;
        completed = false;
        progressBar.Value = 1;
        characterAnimator.Play("Idle");
        fpvAnimator.Play("Idle");
        sharkAnimator.Play("Munch");
        biteParticles.SetActive(true);
        deathParticles.SetActive(false);
        foreach (var effect in hitParticles.Concat(fpvHitParticles))
            effect.SetActive(false);
        // The mode selects one animator and one camera object. Win switches the animators
        // regardless of mode, so these lines also undo that before the next fight.
        fpvAnimator.Object.SetActive(useFPVMode);
        fpvCamera.Object.SetActive(useFPVMode);
        characterAnimator.Object.SetActive(!useFPVMode);
        thirdPersonCamera.Object.SetActive(!useFPVMode);
        chestMoneyCanvas.SetActive(true);
    }

    protected override void OnFrame()
    {
        if (completed || !Pointer.WentDown)
            return;

        Strike();
        if (currentTaps >= numberOfTapsRequired)
            Win();
    }

    protected override void OnDisabled()
    {
        DoReset();
        Player.instance?.Object.SetActive(true);
        BorrowedCamera.GiveBack(this, snap: true);
    }

    private void Strike()
    {
        // The number appears one unit along X from a random first-person effect in either mode, so
        // that list needs an entry even when useFPVMode is false.
        FXManager.MakeFloatingText(
            $"-{DamagePerTap}",
            fpvHitParticles.RandomItem()!.Transform.Position + Vector3.UnitX,
            0.5f,
            new Color(1, 0, 0)
        );
        currentTaps += DamagePerTap;
        // The cast avoids integer division, which would keep the bar full until the last tap; the
        // first tap gives 1 - 6/40 = 0.85.
        progressBar.Value = 1 - (currentTaps / (float)numberOfTapsRequired);

        // Deactivate first, so that an effect that is still playing restarts.
        var effect = (useFPVMode ? fpvHitParticles : hitParticles).RandomItem()!;
        effect.SetActive(false);
        effect.SetActive(true);
        if (useFPVMode)
            fpvAnimator.Play("Attack", at: 0);
        else
            characterAnimator.Play("AttackShark", at: 0);
        onHit.Invoke();
    }

    private void Win()
    {
        completed = true;
        chestMoneyCanvas.SetActive(false);
        // The same owner takes the camera again, now from the third-person anchor, and the single
        // GiveBack in OnDisabled ends the loan.
        BorrowedCamera.Take(this, thirdPersonCamera, new Vector3(-8.67f, 1.35f, -6.61f), new Vector3(-4.26f, -0.94f, 0), snap: true);
        // In first-person mode DoReset left the character inactive, so it has to be turned on to
        // be seen in the happy animation.
        characterAnimator.Object.SetActive(true);
        fpvAnimator.Object.SetActive(false);
        biteParticles.SetActive(false);
        deathParticles.SetActive(true);
        sharkAnimator.Play("Death");
        characterAnimator.Play("Happy");
        onWin.Invoke();
        // The game ends only after this delay, which leaves the death and happy animations three
        // seconds on screen.
        this.After(
            VictorySeconds,
            static () =>
            {
                EngineLog.Info("Complete");
                UIHudScreen.instance?.Show();
                RaftMinigameManager.EndMinigame();
            }
        );
    }
}
