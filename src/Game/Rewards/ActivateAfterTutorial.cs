/// <summary>Keeps an object switched off until the tutorial is over.</summary>
public sealed class ActivateAfterTutorial : Component
{
    public SceneObject target = null!;

    // Asked in the frame step, because the tutorial only knows from its own start whether it runs.
    protected override void OnFrame()
    {
        if (FTUEManager.isOnboarding)
            return;
        target.SetActive(true);
        Enabled = false;
    }
}
