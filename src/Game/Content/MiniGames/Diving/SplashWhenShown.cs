namespace Driftrow.Content.MiniGames;

/// <summary>Plays a water splash at its object's position whenever it is enabled.</summary>
internal sealed class SplashWhenShown : Component
{
    protected override void OnEnabled()
    {
        FXManager.MakeWaterSplash(Transform.Position);
        SoundManager.PlayClip("splash");
    }
}
