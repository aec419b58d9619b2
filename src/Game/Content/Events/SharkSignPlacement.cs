namespace Driftrow.Content.Events;

/// <summary>Puts a shark's health bar and damage numbers where they don't cover the player, whichever side of the raft it bites.</summary>
internal sealed class SharkSignPlacement : Component
{
    public Transform Bar { get; set; } = null!;

    public Transform HitPoint { get; set; } = null!;

    /// <summary>Runs on start, because the shark is rotated towards its tile only after it was created.</summary>
    protected override void OnStarted()
    {
        // At the near edge the player stands behind the shark, so whatever is above the shark hides the player.
        var isAtNearEdge = Transform.Forward.Z > 0.5f;
        Bar.LocalPosition = isAtNearEdge ? new Vector3(0, 0, -1.05f) : new Vector3(0, 2.9f, -1.7f);
        HitPoint.LocalPosition = isAtNearEdge ? new Vector3(1.2f, 0.5f, -0.9f) : new Vector3(0, 1.3f, -0.4f);
    }
}
