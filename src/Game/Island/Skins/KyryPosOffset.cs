/// <summary>Moves something out of the way while the player wears the skin "Seafarer".</summary>
public sealed class KyryPosOffset : Component
{
    public Vector3 posWhenKyryActive;
    public Vector3 posWhenKyryInActive;
    public Transform target = null!;

    // TODO
}
