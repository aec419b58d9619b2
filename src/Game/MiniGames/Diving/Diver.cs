/// <summary>Shows the splash when the dive clip's event fires. Attached to the diver's model.</summary>
public sealed class Diver : Component
{
    public SceneObject splashParticle = null!;

    public void OnSplash() => splashParticle.SetActive(true);
}
