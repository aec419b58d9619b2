/// <summary>The camera that follows the player, or for a while something else.</summary>
public sealed class CameraFollow : Component
{
    /// <summary>Seconds of game time for which the camera stays where a target vanished.</summary>
    private const float LostTargetHoldSeconds = 1;

    private static readonly Vector3 playerOffset = new(0, 15, -10);

    public Transform? target;

    /// <summary>Where the camera stands, seen from its target.</summary>
    public Vector3 offset;

    /// <summary>Where the camera looks, seen from its target.</summary>
    public Vector3 lookOffset;

    /// <summary>Follows with the physics instead of with the picture.</summary>
    public bool useFixedUpdate;
    public float speed = 5;
    public float lookSpeed = 5;

    private Transform? startTarget;
    private Vector3 startOffset;
    private Vector3 startLookOffset;
    private Vector3 velocity;
    private float lostFor;

    public static CameraFollow? instance => SceneSingle<CameraFollow>.Current;

    /// <summary>The player becomes the target, also for the next <see cref="CancelOverride"/>.</summary>
    public static void ResetToPlayer() => instance?.Follow(Player.instance?.Transform, playerOffset, Vector3.Zero);

    /// <summary>Follows somebody from now on, also after the next <see cref="CancelOverride"/>.</summary>
    public void Follow(Transform? target, Vector3 offset, Vector3 lookOffset)
    {
        this.target = target;
        this.offset = offset;
        this.lookOffset = lookOffset;
        KeepAim();
    }

    /// <summary>Follows another target until <see cref="CancelOverride"/>. Offsets that are left out stay as they are.</summary>
    /// <param name="snap">Goes there at once instead of gliding.</param>
    public void SetOverrideTarget(Transform target, Vector3? offset = null, Vector3? lookOffset = null, bool snap = false)
    {
        KeepAim();
        this.target = target;
        this.offset = offset ?? this.offset;
        this.lookOffset = lookOffset ?? this.lookOffset;
        if (snap)
            RefreshInstant(target.Position);
    }

    /// <summary>Back to what was followed before the last override.</summary>
    public void CancelOverride()
    {
        target = startTarget;
        offset = startOffset;
        lookOffset = startLookOffset;
    }

    /// <summary>Stands and looks as a target at this place asks for.</summary>
    public void RefreshInstant(Vector3 targetPosition)
    {
        velocity = Vector3.Zero;
        Transform.Position = targetPosition + offset;
        Transform.LookAt(targetPosition + lookOffset);
    }

    /// <summary>Takes one soft step towards a target at this place.</summary>
    public void Refresh(Vector3 targetPosition) => Refresh(targetPosition, Clock.Delta);

    protected override void OnCreated() => SceneSingle<CameraFollow>.Current = this;

    protected override void OnStarted()
    {
        if (target.IsAlive())
            RefreshInstant(target.Position);
        KeepAim();
    }

    // Late, so that the camera sees where its target went in this very step.
    protected override void OnLateFrame()
    {
        if (!useFixedUpdate)
            Follow(Clock.Delta);
    }

    protected override void OnPhysicsStep()
    {
        if (useFixedUpdate)
            Follow(Clock.FixedDelta);
    }

    private void Follow(float delta)
    {
        if (target.IsAlive())
        {
            lostFor = 0;
            Refresh(target.Position, delta);
            return;
        }

        lostFor += delta;
        if (lostFor >= LostTargetHoldSeconds && Player.instance != null)
            ResetToPlayer();
    }

    private void Refresh(Vector3 targetPosition, float delta)
    {
        if (delta <= 0)
            return;
        Transform.Position = Damping.Step(Transform.Position, targetPosition + offset, ref velocity, delta * speed, delta);
        var wanted = Angles.Looking(targetPosition + lookOffset - Transform.Position, Vector3.UnitY);
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, wanted, Math.Min(1, delta * lookSpeed));
    }

    private void KeepAim()
    {
        startTarget = target;
        startOffset = offset;
        startLookOffset = lookOffset;
    }
}
