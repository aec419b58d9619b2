/// <summary>Takes portraits of models.</summary>
public sealed class IconRenderer : Component
{
    public Camera camera = null!;
    public Transform mount = null!;

    public static IconRenderer? instance => SceneSingle<IconRenderer>.Current;

    /// <param name="template">The model.</param>
    /// <param name="setup">Prepares the copy that is portrayed.</param>
    /// <param name="resolution">Width and height in pixels.</param>
    public Sprite RenderIcon(Template template, Action<SceneObject>? setup, int resolution) => Sprite.Blank; // TODO

    protected override void OnCreated() => SceneSingle<IconRenderer>.Current = this;
}
