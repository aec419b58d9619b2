namespace Driftrow.Content.Rewards;

/// <summary>Keeps the mascot's camera drawing while a large picture of it is shown.</summary>
public sealed class MascotView : Component
{
    public MascotStage Stage = null!;

    /// <summary>What the mascot plays when the picture appears.</summary>
    public string State = MascotStates.Idle;

    protected override void OnEnabled() => Stage.Animator.Play(State);

    protected override void OnFrame() => Stage.KeepDrawing();
}
