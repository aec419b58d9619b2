/// <summary>The character that the user controls on the bonus island.</summary>
public sealed class BonusIslandPlayer : BaseCharacter
{
    public SimpleUIJoystick joystick = null!;

    [SetAtRuntime]
    public CharacterMover controller = null!;

    public static BonusIslandPlayer? instance => SceneSingleton<BonusIslandPlayer>.Current;

    /// <summary>
    /// Follows the joystick's deflection, not the actual movement, so it is above zero even when an
    /// obstacle stops the character.
    /// </summary>
    public float currentSpeed => joystick.joystickDelta.Length() * TopSpeed;

    private float TopSpeed => speed * speedModifier;

    public override float GetHarvestSpeed(ResourceManager.Type resource) => ResourceManager.GetData(resource)?.harvestSpeed ?? 1;

    protected override void OnCreated()
    {
        // Assigned before the base method, so that its set-up runs with this inventory in place.
        inventory = new Inventory("BonusPlayer");
        base.OnCreated();
        SceneSingleton<BonusIslandPlayer>.Current = this;
        controller = Get<CharacterMover>()!;
    }

    protected override void OnFrame()
    {
        Steering.Walk(controller, joystick, TopSpeed);
        // Passes the share of top speed actually reached: half of TopSpeed gives 0.5, whatever
        // speedModifier is.
        animation.OrNull()?.SetMovementSpeed(controller.Velocity.Length() / TopSpeed);
    }
}
