/// <summary>A small companion that walks after the player.</summary>
public sealed class Follower : Component
{
    /// <summary>So near to the player it stands still.</summary>
    private const float Company = 2;

    private const float ManualCompany = 3;

    /// <summary>It walks a little slower than the player when it is moved by hand.</summary>
    private const float ManualPace = 0.9f;

    private CharacterAnimation? animation;
    private CharacterMover? controller;
    private WalkAgent agent = null!;

    /// <summary>Follows for one frame in a straight line, without a way round obstacles.</summary>
    public void ManualFollow()
    {
        if (Player.instance is not { } player || controller == null)
            return;
        var place = player.Transform.Position;
        var isFar = Vector3.Distance(Transform.Position, place) > ManualCompany;
        controller.Walk(isFar ? Transform.Forward * (player.speed * ManualPace) : Vector3.Zero);
        Transform.LookAt(place with { Y = Transform.Position.Y });
        animation?.SetMovementSpeed(controller.Velocity.Length() / player.speed * ManualPace);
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
        var place = player.Transform.Position;
        agent.SetDestination(Vector3.Distance(Transform.Position, place) > Company ? place : Transform.Position);
        animation?.SetMovementSpeed(agent.Velocity.Length() / player.speed);
    }
}
