/// <summary>A reference to a scene by its path.</summary>
public sealed class SceneReference
{
    public string scenePath = "";
}
