/// <summary>A small companion that walks after the player.</summary>
public sealed class Follower : Component
{
    /// <summary>Within this distance of the player, the follower stops.</summary>
    private const float StopDistance = 2;

    private const float ManualStopDistance = 3;

    /// <summary>The speed of <see cref="ManualFollow"/>, as a fraction of the player's speed.</summary>
    private const float ManualSpeedFactor = 0.9f;

    private CharacterAnimation? animation;
    private CharacterMover? controller;
    private WalkAgent agent = null!;

    /// <summary>Moves straight towards the player for one frame, without pathfinding.</summary>
    public void ManualFollow()
    {
        if (Player.instance is not { } player || controller == null)
            return;
        var playerPosition = player.Transform.Position;
        var isFar = Vector3.Distance(Transform.Position, playerPosition) > ManualStopDistance;
        controller.Walk(isFar ? Transform.Forward * (player.speed * ManualSpeedFactor) : Vector3.Zero);
        Transform.LookAt(playerPosition with { Y = Transform.Position.Y });
        animation?.SetMovementSpeed(controller.Velocity.Length() / player.speed * ManualSpeedFactor);
    }

    protected override void OnCreated()
    {
        animation = GetInChildren<CharacterAnimation>();
        controller = Get<CharacterMover>();
        agent = GetInChildren<WalkAgent>()!;
        agent.Enabled = true;
    }

    protected override void OnFrame()
    {
        if (Player.instance is not { } player)
            return;
        var playerPosition = player.Transform.Position;
        agent.SetDestination(Vector3.Distance(Transform.Position, playerPosition) > StopDistance ? playerPosition : Transform.Position);
        animation?.SetMovementSpeed(agent.Velocity.Length() / player.speed);
    }
}
