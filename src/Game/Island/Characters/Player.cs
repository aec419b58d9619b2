/// <summary>The character that the user steers.</summary>
public class Player : BaseCharacter
{
    public SimpleUIJoystick joystick = null!;

    /// <summary>Shown while income is boosted.</summary>
    public SceneObject doubleIncomePFX = null!;

    public SceneObject briefcase = null!;
    public SceneObject frozenMarker = null!;
    public Vector3 playerSpawnPos = new(8, 0.5f, -4);
    public bool isFrozen;
    public CharacterMover controller = null!;

    public static Player? instance => SceneSingle<Player>.Current;

    /// <summary>0 while the joystick rests.</summary>
    public float currentSpeed => joystick.joystickDelta.Length() * speed * speedBoost * speedModifier;

    public void SetFrozen(bool frozen, Vector3? lookAt = null) { } // TODO

    public void Teleport(Vector3 position) => Transform.Position = position; // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<Player>.Current = this; // TODO
    }
}
