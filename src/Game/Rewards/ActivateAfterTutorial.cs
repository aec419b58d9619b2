/// <summary>Activates an object once the tutorial is over.</summary>
public sealed class ActivateAfterTutorial : Component
{
    public SceneObject target = null!;

    // Polled every frame, because FTUEManager.isOnboarding is valid only after the tutorial manager has started.
    protected override void OnFrame()
    {
        if (FTUEManager.isOnboarding)
            return;
        target.SetActive(true);
        Enabled = false;
    }
}
