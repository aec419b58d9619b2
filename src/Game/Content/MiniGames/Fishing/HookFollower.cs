namespace Driftrow.Content.MiniGames;

/// <summary>Keeps the bubble trail at the hook. The trail is not its child, because the hook is recreated for every game.</summary>
internal sealed class HookFollower : Component
{
    protected override void OnLateFrame()
    {
        if (Get<FishingGame>() is { fishingHook: { } hook, bubbleStreamParticles: { } trail })
            trail.Transform.Position = hook.Transform.Position;
    }
}
