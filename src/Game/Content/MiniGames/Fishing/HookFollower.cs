namespace Driftrow.Content.MiniGames;

/// <summary>Keeps the trail of bubbles at the hook, which is a new object in every game.</summary>
internal sealed class HookFollower : Component
{
    protected override void OnLateFrame()
    {
        if (Get<FishingGame>() is { fishingHook: { } hook, bubbleStreamParticles: { } trail })
            trail.Transform.Position = hook.Transform.Position;
    }
}
