/// <summary>The camera that follows the player, or for a while something else.</summary>
public sealed class CameraFollow : Component
{
    public Transform? target;
    public Vector3 offset;
    public Vector3 lookOffset;
    public bool useFixedUpdate;
    public float speed = 5;
    public float lookSpeed = 5;

    public static CameraFollow? instance => SceneSingle<CameraFollow>.Current;

    public static void ResetToPlayer() { } // TODO

    /// <summary>Follows another target until <see cref="CancelOverride"/>. Offsets that are left out stay as they are.</summary>
    public void SetOverrideTarget(Transform target, Vector3? offset = null, Vector3? lookOffset = null, bool snap = false) { } // TODO

    /// <summary>Back to what was followed before the last override.</summary>
    public void CancelOverride() { } // TODO

    public void RefreshInstant(Vector3 targetPosition) { } // TODO

    public void Refresh(Vector3 targetPosition) { } // TODO

    protected override void OnCreated() => SceneSingle<CameraFollow>.Current = this;
}
