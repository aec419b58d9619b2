/*
 * Gives films their camera, easing curves and helpers for props, animals and particles. A
 * constructor adds objects and registers tracks through Animate, and SetTime then runs the tracks
 * in the order they were added. Tracks work out poses from the time they are given instead of
 * adding to the last pose, so they don't depend on the frame rate. Until the first SetTime,
 * animated objects keep the pose they were created with.
 */
using Driftrow.Engine.Animation;

namespace Driftrow.PromoMaker.Films;

/// <summary>The scene of a promo video, animated by functions of the time in seconds. A subclass builds it in its constructor.</summary>
internal abstract class Film
{
    protected static readonly Color[] Colors = [Palette.Coral, Palette.Yellow, Palette.Aqua, Palette.Purple, Palette.LeafLight];

    private readonly List<Action<float>> tracks = [];

    public Camera Camera { get; } =
        new SceneObject("Camera").Add<Camera>(static camera =>
        {
            camera.IsMain = true;
            camera.FieldOfView = 40;
        });

    /// <summary>An easing curve from 0 to 1 with a small overshoot.</summary>
    public static float EaseOutBack(float time, float start, float duration = 0.35f)
    {
        // Runs from -1 to 0, so the result is 1 - 2.7 + 1.7 = 0 at the start and 1 at the end. It
        // peaks near 1.1 at about 58% of the duration.
        var rest = Progress(time, start, duration) - 1;
        return 1 + (2.7f * rest * rest * rest) + (1.7f * rest * rest);
    }

    public void SetTime(float time) => tracks.ForEach(track => track(time));

    /// <summary>
    /// Gives 0 before the start and 1 after the end, so tracks need no checks of their own. The
    /// duration must be above zero.
    /// </summary>
    protected static float Progress(float time, float start, float duration) => Math.Clamp((time - start) / duration, 0, 1);

    protected static float SmoothStep(float time, float start, float duration)
    {
        var progress = Progress(time, start, duration);
        // The slope is zero at both ends, so motion starts and stops gently. A progress of 0.25
        // gives 0.156.
        return progress * progress * (3 - (2 * progress));
    }

    /// <summary>
    /// Adds a parabola to the straight line. Height is the lift above that line at the midpoint,
    /// not above the ground.
    /// </summary>
    protected static Vector3 Arc(Vector3 from, Vector3 to, float height, float progress) =>
        Vector3.Lerp(from, to, progress) + new Vector3(0, 4 * height * progress * (1 - progress), 0);

    /// <summary>
    /// Callers pass 0 to hide an item. The floor of 0.001 keeps the scale above zero, where the
    /// transform could not be inverted.
    /// </summary>
    protected static void SetScale(Transform item, float scale) => item.LocalScale = new Vector3(MathF.Max(scale, 0.001f));

    protected static Transform AddProp(
        Action<MeshBuilder> recipe,
        Vector3 position,
        float yaw = 0,
        float scale = 1,
        Transform? parent = null
    )
    {
        // The seed comes from x and z, so props at different places can vary while a rebuild
        // repeats them. For example, (-2.1, 0, 3) gives -5.7, cut to -5.
        var item = Shape.CreateObject("Prop", Shape.Of(recipe, seed: (int)((position.X * 7) + (position.Z * 3))), parent).Transform;
        item.LocalPosition = position;
        item.LocalAngles = new Vector3(0, yaw, 0);
        item.LocalScale = new Vector3(scale);
        return item;
    }

    /// <summary>Adds a grid of floating tiles around a centre.</summary>
    protected static void AddGround(Action<MeshBuilder> tile, int columns, int rows, Vector3 center = default)
    {
        for (var i = 0; i < columns * rows; i++)
        {
            // Centres the grid: two columns lie at -0.5 and 0.5 pitches, three at -1, 0 and 1.
            var position = center + (Tiles.Pitch * new Vector3((i % columns) - ((columns - 1) / 2f), 0, (i / columns) - ((rows - 1) / 2f)));
            AddProp(tile, position).Object.Add<Floater>(static floater => floater.Size = new Vector2(Tiles.Pitch));
        }
    }

    protected void Animate(Action<float> track) => tracks.Add(track);

    protected void AnimateCamera(Func<float, Vector3> target, Func<float, Vector3> offset) =>
        Animate(time =>
        {
            // The position is set before LookAt, which aims from it. The offset is relative to the
            // target, so a moving target carries the camera along.
            Camera.Transform.Position = target(time) + offset(time);
            Camera.Transform.LookAt(target(time));
        });

    /// <summary>
    /// Adds an animal that plays one animation and switches to cheering at the given time. A yaw of 180 faces the camera.
    /// </summary>
    protected Transform AddAnimal(string name, Vector3 position, float yaw, string animation, float cheersFrom = float.MaxValue)
    {
        // Names are matched without spaces and with exact case, as in "SeaOtter". Single throws
        // unless exactly one animal fits.
        var animal = AnimalModel.Of(AnimalCatalog.All.Single(look => look.Name.Replace(" ", "", StringComparison.Ordinal) == name)).Build();
        animal.Transform.LocalPosition = position;
        animal.Transform.LocalAngles = new Vector3(0, yaw, 0);
        var animator = animal.Get<Animator>()!;
        Animate(time =>
        {
            var state = time >= cheersFrom ? AnimalStates.Victory : animation;
            // Plays only on a change of state, so a running animation isn't asked to start again
            // on each frame.
            if (animator.StateOf() != state)
                animator.Play(state);
        });
        return animal.Transform;
    }

    /// <summary>Adds particles that fly up and out from a point, tumble and shrink away.</summary>
    protected void AddBurst(Vector3 origin, float start, int count, float speed, Action<MeshBuilder, int> piece, float duration = 1.4f)
    {
        // With foreach, each lambda captures its own i. The tracks run later, when a shared
        // counter would already have reached its end.
        foreach (var i in Enumerable.Range(0, count))
        {
            var item = AddProp(mesh => piece(mesh, i), origin);
            // Leans towards negative z, which is the side of the camera in these films.
            var velocity = speed * new Vector3(Chance.Range(-0.55f, 0.55f), Chance.Range(0.7f, 1.2f), Chance.Range(-0.5f, 0.2f));
            Animate(time =>
            {
                // Stays 0 before the start, when the piece waits at the origin, hidden by its
                // scale.
                var age = Math.Max(0, time - start);
                item.LocalPosition = origin + (velocity * age) - new Vector3(0, 3.5f * age * age, 0);
                item.LocalAngles = new Vector3(330, 210, 0) * (age + i);
                // Grows in 0.15 s and shrinks over the last 30% of the duration, from 0.98 to 1.4
                // s by default.
                SetScale(item, EaseOutBack(time, start, 0.15f) * (1 - SmoothStep(age, duration * 0.7f, duration * 0.3f)));
            });
        }
    }

    protected void AddConfetti(Vector3 origin, float start) =>
        AddBurst(
            origin,
            start,
            count: 40,
            speed: 5,
            static (mesh, i) => mesh.Box(Vector3.Zero, new Vector3(0.22f, 0.04f, 0.14f), Colors[i % Colors.Length], 0)
        );
}
