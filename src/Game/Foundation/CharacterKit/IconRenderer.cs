/// <summary>Renders models to icon sprites.</summary>
public sealed class IconRenderer : Component
{
    /// <summary>Margin on each side, as a fraction of the icon size.</summary>
    private const float Margin = 0.04f;

    /// <summary>Renders only the models on the mount. Keeps its rotation and is moved to frame each model.</summary>
    public Camera camera = null!;
    public Transform mount = null!;

    private readonly Queue<(Template Template, Action<SceneObject>? Setup, Texture Picture)> pendingIcons = [];

    public static IconRenderer? instance => SceneSingleton<IconRenderer>.Current;

    /// <param name="template">The model.</param>
    /// <param name="setup">Prepares the model instance before it is rendered.</param>
    /// <param name="resolution">Width and height in pixels.</param>
    public Sprite RenderIcon(Template template, Action<SceneObject>? setup, int resolution)
    {
        var texture = new Texture(resolution, resolution);
        Render(template, setup, texture);
        return new Sprite(texture) { Name = template.Name };
    }

    /// <summary>
    /// Queues an icon for rendering. The returned sprite is transparent at first; one queued icon is rendered per frame to avoid a stall.
    /// </summary>
    public Sprite QueueIcon(Template template, int resolution, Action<SceneObject>? setup = null)
    {
        var texture = new Texture(resolution, resolution);
        pendingIcons.Enqueue((template, setup, texture));
        return new Sprite(texture) { Name = template.Name };
    }

    protected override void OnCreated() => SceneSingleton<IconRenderer>.Current = this;

    protected override void OnFrame()
    {
        if (pendingIcons.TryDequeue(out var next))
            Render(next.Template, next.Setup, next.Picture);
    }

    private void Render(Template template, Action<SceneObject>? setup, Texture texture)
    {
        var copy = template.Build(mount);
        copy.Transform.LocalPosition = Vector3.Zero;
        copy.Transform.LocalRotation = Quaternion.Identity;
        copy.Transform.LocalScale = Vector3.One;
        setup?.Invoke(copy);
        FrameModel(copy);
        var target = new RenderTarget(texture.Width, texture.Height);
        camera.Target = target;
        camera.Render();
        Scenes.DestroyNow(copy);
        target.Pixels.CopyTo(texture.Pixels);
        texture.Apply();
    }

    /// <summary>Positions the camera, without rotating it, so that the model fills the icon.</summary>
    private void FrameModel(SceneObject model)
    {
        var rotation = camera.Transform.Rotation;
        var bounds = Box.Around(model.GetAllInChildren<MeshRenderer>().SelectMany(part => GetVertices(part, Quaternion.Inverse(rotation))));
        if (bounds.Size == Vector3.Zero)
            return;
        camera.OrthographicSize = MathF.Max(bounds.Size.X, bounds.Size.Y) / 2 * (1 + (2 * Margin));
        camera.Transform.Position = Vector3.Transform(bounds.Center with { Z = bounds.Min.Z - (2 * camera.Near) }, rotation);
    }

    /// <summary>The vertices of a mesh in world space, rotated into the camera's axes.</summary>
    private static IEnumerable<Vector3> GetVertices(MeshRenderer part, Quaternion rotation)
    {
        var matrix = part.Transform.LocalToWorld * Matrix4x4.CreateFromQuaternion(rotation);
        return part.Mesh?.Positions.Select(point => Vector3.Transform(point, matrix)) ?? [];
    }
}
