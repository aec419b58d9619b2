namespace Driftrow.Content.Rewards;

/// <summary>Keeps the mascot's camera rendering while a full-body image of the mascot is visible.</summary>
public sealed class MascotView : Component
{
    public MascotStage Stage = null!;

    /// <summary>The animation state that the mascot plays when the image appears.</summary>
    public string State = MascotStates.Idle;

    protected override void OnEnabled() => Stage.Animator.Play(State);

    protected override void OnFrame() => Stage.KeepRendering();
}
