using Code.ZPSDKControllers;

/// <summary>The character that the user steers.</summary>
public class Player : BaseCharacter
{
    /// <summary>Below this height the player has fallen off the world.</summary>
    private const float FallLimitY = -20;

    private static readonly Vector3 resetPos = new(8, 0, -4);

    public SimpleUIJoystick joystick = null!;

    /// <summary>Shown while income is boosted.</summary>
    public SceneObject? doubleIncomePFX;

    public SceneObject? briefcase;
    public SceneObject? frozenMarker;
    public Vector3 playerSpawnPos = new(8, 0.5f, -4);
    public bool isFrozen;
    public CharacterMover controller = null!;

    private AudioSource? footsteps;
    private Vector3? liftedFrom;

    public static Player? instance => SceneSingleton<Player>.Current;

    /// <summary>Whether the pointer or a movement key is held down.</summary>
    public static bool isSteering => Steering.IsHeld;

    /// <summary>The speed requested by the joystick; 0 while it is released.</summary>
    public float currentSpeed => joystick.joystickDelta.Length() * TopSpeed;

    /// <summary>A speed multiplier that testers can set; it is not saved.</summary>
    public float TesterSpeedFactor { get; set; } = 1;

    /// <summary>The player's position without <see cref="Lift"/>.</summary>
    public Vector3 GroundPosition => liftedFrom ?? Transform.Position;

    private float TopSpeed => speed * speedBoost * speedModifier * TesterSpeedFactor;

    /// <summary>The harvest speed multiplier; 0 when the inventory is full.</summary>
    public override float GetHarvestSpeed(ResourceManager.Type resource) =>
        inventory is { isFull: true } ? 0 : harvestSpeedModifier * (ResourceManager.GetData(resource)?.harvestSpeed ?? 1);

    /// <summary>Freezes or releases the player, for example during a dialogue.</summary>
    public void SetFrozen(bool frozen, Vector3? lookAt = null)
    {
        isFrozen = frozen;
        frozenMarker.OrNull()?.SetActive(frozen);
        animation.OrNull()?.SetMovementSpeed(0);
        if (frozen)
            PauseFootsteps();
        else if (joystick.isActive)
            PlayFootsteps();
        if (lookAt is { } target)
            Transform.LookAt(target);
    }

    public void Teleport(Vector3 position)
    {
        // Toggling the controller makes the player leave the zones at the old position and enter those at the new one.
        var wasEnabled = controller.Enabled;
        controller.Enabled = false;
        Transform.Position = position;
        controller.Enabled = wasEnabled;
        if (liftedFrom != null)
            liftedFrom = position;
    }

    /// <summary>Holds the player at a height above its position, until it is called with 0.</summary>
    public void Lift(float height)
    {
        var ground = GroundPosition;
        Transform.Position = ground + (Vector3.UnitY * height);
        liftedFrom = height > 0 ? ground : null;
    }

    protected override void OnCreated()
    {
        inventory = new Inventory("player", RemoteParameters.playerInventorySize);
        base.OnCreated();
        SceneSingleton<Player>.Current = this;
        controller = Get<CharacterMover>()!;
        joystick.onBeginMovement.Add(PlayFootsteps);
        joystick.onEndMovement.Add(PauseFootsteps);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        UIHudScreen.instance?.inventoryDisplay?.SetInventory(inventory!);
        Load();
        if (!GameManager.hasPlayerResetPos)
        {
            Transform.Position = resetPos;
            Save();
            GameManager.hasPlayerResetPos = true;
        }

        if (TimedUpgradeManager.Get("income") is { isActive: true })
            doubleIncomePFX.OrNull()?.SetActive(true);
    }

    protected override void OnFrame()
    {
        if (isFrozen)
            return;
        if (Transform.Position.Y < FallLimitY)
            Teleport(playerSpawnPos);
        Steering.Walk(controller, joystick, TopSpeed);
        animation.OrNull()?.SetMovementSpeed(controller.Velocity.Length() / (speed * speedBoost) * speedModifier);
    }

    protected override void OnDestroyed() => Save();

    private void PlayFootsteps()
    {
        // The joystick is also used by a mini-game during which the player is inactive.
        if (!Object.IsActive || isFrozen)
            return;
        footsteps ??= SoundManager.CreateLoopingSound(SoundManager.SoundEventType.FOOTSTEPS);
        footsteps.OrNull()?.Play();
    }

    private void PauseFootsteps() => footsteps.OrNull()?.Pause();
}
