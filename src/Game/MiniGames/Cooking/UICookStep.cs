/// <summary>The icon of one step on the cooking screen.</summary>
public sealed class UICookStep : Component
{
    public Image icon = null!;

    /// <summary>The step's tick on the progress bar.</summary>
    public SceneObject divider = null!;
}
