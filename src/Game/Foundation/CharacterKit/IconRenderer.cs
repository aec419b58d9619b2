/// <summary>Takes portraits of models.</summary>
public sealed class IconRenderer : Component
{
    /// <summary>Room left free at each side, as a share of the picture.</summary>
    private const float Margin = 0.04f;

    /// <summary>Sees only the models on the mount. It looks at each from its own direction, as near as it can.</summary>
    public Camera camera = null!;
    public Transform mount = null!;

    public static IconRenderer? instance => SceneSingle<IconRenderer>.Current;

    private readonly Queue<(Template Template, Action<SceneObject>? Setup, Texture Picture)> waiting = [];

    /// <param name="template">The model.</param>
    /// <param name="setup">Prepares the copy that is portrayed.</param>
    /// <param name="resolution">Width and height in pixels.</param>
    public Sprite RenderIcon(Template template, Action<SceneObject>? setup, int resolution)
    {
        var picture = new Texture(resolution, resolution);
        Render(template, setup, picture);
        return new Sprite(picture) { Name = template.Name };
    }

    /// <summary>
    /// The same for many at a time: the answer is clear at first, and gets its picture within the next moments, so that no
    /// frame has to wait for all of them.
    /// </summary>
    public Sprite RenderIconSoon(Template template, int resolution, Action<SceneObject>? setup = null)
    {
        var picture = new Texture(resolution, resolution);
        waiting.Enqueue((template, setup, picture));
        return new Sprite(picture) { Name = template.Name };
    }

    protected override void OnCreated() => SceneSingle<IconRenderer>.Current = this;

    protected override void OnFrame()
    {
        if (waiting.TryDequeue(out var next))
            Render(next.Template, next.Setup, next.Picture);
    }

    private void Render(Template template, Action<SceneObject>? setup, Texture picture)
    {
        var copy = template.Build(mount);
        copy.Transform.LocalPosition = Vector3.Zero;
        copy.Transform.LocalRotation = Quaternion.Identity;
        copy.Transform.LocalScale = Vector3.One;
        setup?.Invoke(copy);
        Aim(copy);
        var target = new RenderTarget(picture.Width, picture.Height);
        camera.Target = target;
        camera.Render();
        Scenes.DestroyNow(copy);
        target.Pixels.CopyTo(picture.Pixels);
        picture.Apply();
    }

    /// <summary>Moves the camera, without turning it, so that the model fills the picture.</summary>
    private void Aim(SceneObject model)
    {
        var turn = camera.Transform.Rotation;
        var seen = Box.Around(model.GetAllInChildren<MeshRenderer>().SelectMany(part => PointsOf(part, Quaternion.Inverse(turn))));
        if (seen.Size == Vector3.Zero)
            return;
        camera.OrthographicSize = MathF.Max(seen.Size.X, seen.Size.Y) / 2 * (1 + (2 * Margin));
        camera.Transform.Position = Vector3.Transform(seen.Center with { Z = seen.Min.Z - (2 * camera.Near) }, turn);
    }

    /// <summary>Every corner of a part, turned with the camera.</summary>
    private static IEnumerable<Vector3> PointsOf(MeshRenderer part, Quaternion turn)
    {
        var place = part.Transform.LocalToWorld * Matrix4x4.CreateFromQuaternion(turn);
        return part.Mesh?.Positions.Select(point => Vector3.Transform(point, place)) ?? [];
    }
}
