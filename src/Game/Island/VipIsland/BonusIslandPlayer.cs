/// <summary>Whom the user steers on the bonus island.</summary>
public sealed class BonusIslandPlayer : BaseCharacter
{
    public SimpleUIJoystick joystick = null!;
    public CharacterMover controller = null!;

    public static BonusIslandPlayer? instance => SceneSingle<BonusIslandPlayer>.Current;

    public float currentSpeed => joystick.joystickDelta.Length() * speed * speedModifier;

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<BonusIslandPlayer>.Current = this; // TODO
    }
}
