/// <summary>A scene chosen by the scene's content.</summary>
public sealed class SceneReference
{
    public string scenePath = "";
}
