namespace Driftrow.Content.MiniGames;

/// <summary>Makes the sea splash above or below its object when that is switched on.</summary>
internal sealed class SplashWhenShown : Component
{
    protected override void OnEnabled()
    {
        FXManager.MakeWaterSplash(Transform.Position);
        SoundManager.PlayClip("splash");
    }
}
