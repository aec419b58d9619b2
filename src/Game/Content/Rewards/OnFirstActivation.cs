namespace Driftrow.Content.Rewards;

/// <summary>Runs an action when its object first becomes active: for work that should not slow down the start of the game.</summary>
public sealed class OnFirstActivation : Component
{
    public Action Run = null!;

    protected override void OnCreated() => Run();
}
