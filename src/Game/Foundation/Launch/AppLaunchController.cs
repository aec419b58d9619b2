/// <summary>Gives remote values a short chance to arrive, then loads the game scene.</summary>
public sealed class AppLaunchController : Component
{
    public ProgressBar loadingBar = null!;
    public float maximumLoadingTime = 6.5f;
    public SceneReference gameScene = new();

    // TODO
}
