/// <summary>On the diver's model; hears from the dive clip when the water is hit.</summary>
public sealed class Diver : Component
{
    public SceneObject splashParticle = null!;

    public void OnSplash() => splashParticle.SetActive(true);
}
