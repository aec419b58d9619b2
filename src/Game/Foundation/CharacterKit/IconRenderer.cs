/// <summary>Takes portraits of models.</summary>
public sealed class IconRenderer : Component
{
    /// <summary>Room left free at each side, as a share of the picture.</summary>
    private const float Margin = 0.04f;

    /// <summary>Sees only the models on the mount. It looks at each from its own direction, as near as it can.</summary>
    public Camera camera = null!;
    public Transform mount = null!;

    public static IconRenderer? instance => SceneSingle<IconRenderer>.Current;

    /// <param name="template">The model.</param>
    /// <param name="setup">Prepares the copy that is portrayed.</param>
    /// <param name="resolution">Width and height in pixels.</param>
    public Sprite RenderIcon(Template template, Action<SceneObject>? setup, int resolution)
    {
        var copy = template.Build(mount);
        (copy.Transform.LocalPosition, copy.Transform.LocalRotation, copy.Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        setup?.Invoke(copy);
        Aim(copy);
        var target = new RenderTarget(resolution, resolution);
        camera.Target = target;
        camera.Render();
        Scenes.DestroyNow(copy);
        return new Sprite(target.ToTexture()) { Name = template.Name };
    }

    protected override void OnCreated() => SceneSingle<IconRenderer>.Current = this;

    /// <summary>Moves the camera, without turning it, so that the model fills the picture.</summary>
    private void Aim(SceneObject model)
    {
        if (Box.Around(model) is not { } box) return;
        var eye = camera.Transform;
        var (right, up) = (Reach(box, eye.Right), Reach(box, eye.Up));
        camera.OrthographicSize = MathF.Max(right, up) * (1 + (2 * Margin));
        eye.Position = box.Center - (eye.Forward * (camera.Near + box.Size.Length()));
    }

    /// <summary>How far half a box goes along an axis.</summary>
    private static float Reach(Box box, Vector3 axis) => Vector3.Dot(Vector3.Abs(axis), box.Size / 2);
}
