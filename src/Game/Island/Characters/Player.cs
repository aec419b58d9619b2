using Code.ZPSDKControllers;

/// <summary>The character that the user steers.</summary>
public class Player : BaseCharacter
{
    /// <summary>Below this height the player has fallen off the world.</summary>
    private const float Abyss = -20;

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

    public static Player? instance => SceneSingle<Player>.Current;

    /// <summary>Whether the user's thumb, or a key in its place, is down.</summary>
    public static bool isSteering => Steering.IsHeld;

    /// <summary>0 while the joystick rests.</summary>
    public float currentSpeed => joystick.joystickDelta.Length() * TopSpeed;

    /// <summary>A factor that testers can set; it is not stored.</summary>
    public float TesterSpeedFactor { get; set; } = 1;

    private float TopSpeed => speed * speedBoost * speedModifier * TesterSpeedFactor;

    /// <summary>0 for a player who can carry no more.</summary>
    public override float GetHarvestSpeed(ResourceManager.Type resource) =>
        inventory is { isFull: true } ? 0 : harvestSpeedModifier * (ResourceManager.GetData(resource)?.harvestSpeed ?? 1);

    /// <summary>Holds the player in place, as for a talk.</summary>
    public void SetFrozen(bool frozen, Vector3? lookAt = null)
    {
        isFrozen = frozen;
        frozenMarker.OrNull()?.SetActive(frozen);
        animation.OrNull()?.SetMovementSpeed(0);
        if (lookAt is { } place)
            Transform.LookAt(place);
    }

    public void Teleport(Vector3 position)
    {
        // Off and on again, the player leaves and enters the zones at both places.
        controller.Enabled = false;
        Transform.Position = position;
        controller.Enabled = true;
    }

    protected override void OnCreated()
    {
        inventory = new Inventory("player", RemoteParameters.playerInventorySize);
        base.OnCreated();
        SceneSingle<Player>.Current = this;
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
        if (Transform.Position.Y < Abyss)
            Teleport(playerSpawnPos);
        Steering.Walk(controller, joystick, TopSpeed);
        animation.OrNull()?.SetMovementSpeed(controller.Velocity.Length() / (speed * speedBoost) * speedModifier);
    }

    protected override void OnDestroyed() => Save();

    private void PlayFootsteps()
    {
        // The joystick also serves a mini-game for which the player is switched off.
        if (!Object.IsActive)
            return;
        footsteps ??= SoundManager.CreateLoopingSound(SoundManager.SoundEventType.FOOTSTEPS);
        footsteps.OrNull()?.Play();
    }

    private void PauseFootsteps() => footsteps.OrNull()?.Pause();
}
