/// <summary>The camera that follows the player, or temporarily another target.</summary>
public sealed class CameraFollow : Component
{
    /// <summary>Seconds of game time for which the camera stays where a target vanished.</summary>
    private const float LostTargetHoldSeconds = 1;

    private static readonly Vector3 playerOffset = new(0, 15, -10);

    public Transform? target;

    /// <summary>Camera position relative to the target.</summary>
    public Vector3 offset;

    /// <summary>Look-at point relative to the target.</summary>
    public Vector3 lookOffset;

    /// <summary>Whether to update in the physics step instead of once per frame.</summary>
    public bool useFixedUpdate;
    public float speed = 5;
    public float lookSpeed = 5;

    private Transform? startTarget;
    private Vector3 startOffset;
    private Vector3 startLookOffset;
    private Vector3 velocity;
    private float secondsWithoutTarget;

    public static CameraFollow? instance => SceneSingleton<CameraFollow>.Current;

    /// <summary>Makes the player the target, including after the next <see cref="CancelOverride"/>.</summary>
    public static void ResetToPlayer() => instance?.Follow(Player.instance?.Transform, playerOffset, Vector3.Zero);

    /// <summary>Sets the default target, which <see cref="CancelOverride"/> also returns to.</summary>
    public void Follow(Transform? target, Vector3 offset, Vector3 lookOffset)
    {
        this.target = target;
        this.offset = offset;
        this.lookOffset = lookOffset;
        SaveReturnView();
    }

    /// <summary>Follows another target until <see cref="CancelOverride"/>. Omitted offsets keep their values.</summary>
    /// <param name="snap">Whether to cut to the target instead of moving smoothly.</param>
    public void SetOverrideTarget(Transform target, Vector3? offset = null, Vector3? lookOffset = null, bool snap = false)
    {
        SaveReturnView();
        this.target = target;
        this.offset = offset ?? this.offset;
        this.lookOffset = lookOffset ?? this.lookOffset;
        if (snap)
            RefreshInstant(target.Position);
    }

    /// <summary>Restores the target and offsets from before the last override.</summary>
    public void CancelOverride()
    {
        target = startTarget;
        offset = startOffset;
        lookOffset = startLookOffset;
    }

    /// <summary>Snaps the camera's position and rotation to a target at the given position.</summary>
    public void RefreshInstant(Vector3 targetPosition)
    {
        velocity = Vector3.Zero;
        Transform.Position = targetPosition + offset;
        Transform.LookAt(targetPosition + lookOffset);
    }

    /// <summary>Moves the camera one smoothed step towards a target at the given position.</summary>
    public void Refresh(Vector3 targetPosition) => Refresh(targetPosition, Clock.Delta);

    protected override void OnCreated() => SceneSingleton<CameraFollow>.Current = this;

    protected override void OnStarted()
    {
        if (target.IsAlive())
            RefreshInstant(target.Position);
        SaveReturnView();
    }

    // Runs late, so that the target has already moved in this step.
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
            secondsWithoutTarget = 0;
            Refresh(target.Position, delta);
            return;
        }

        secondsWithoutTarget += delta;
        if (secondsWithoutTarget >= LostTargetHoldSeconds && Player.instance != null)
            ResetToPlayer();
    }

    private void Refresh(Vector3 targetPosition, float delta)
    {
        if (delta <= 0)
            return;
        Transform.Position = Damping.Step(Transform.Position, targetPosition + offset, ref velocity, delta * speed, delta);
        var targetRotation = Angles.LookRotation(targetPosition + lookOffset - Transform.Position, Vector3.UnitY);
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, targetRotation, Math.Min(1, delta * lookSpeed));
    }

    private void SaveReturnView()
    {
        startTarget = target;
        startOffset = offset;
        startLookOffset = lookOffset;
    }
}
