/*
 * Builds the scene in which the player taps the piggy bank until it bursts. Build nests Pig, Pulse
 * and Model, so that the breaker's scaling of Pulse and the idle animation of Model do not
 * overwrite each other, and gives the breaker its curves, particles, rays and shadow. The camera
 * draws to a texture that reaches the view through an event. AddShards runs on the first
 * activation and creates the shards and the cracks, which ShowCracks later finds by name.
 * FitCamera adapts the view to the size of the image.
 */
using Driftrow.Content.Effects;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using KyrraSDK.PiggyBank;

namespace Driftrow.Content.Rewards;

/// <summary>
/// The 3D pig of the claim screen with its cracks, rays and coins. It is placed far above the world and rendered to a texture.
/// </summary>
internal static class PigStage
{
    /// <summary>
    /// The last tap bursts the pig, so there is one crack step fewer than there are taps.
    /// </summary>
    private const int Taps = 12;
    private const int CrackSteps = Taps - 1;
    private const int RayGroups = 4;

    /// <summary>
    /// This is the length of cameraPosition, rounded, so the two have to change together.
    /// </summary>
    private const float CameraDistance = 14.9f;

    /// <summary>What one canvas unit of the camera's image shows, at a distance of 1 from the camera.</summary>
    private const float CanvasUnit = 0.000328f;

    private static readonly Vector3 position = new(0, 900, 0);
    private static readonly Vector3 cameraPosition = new(0, 3.6f, -14.5f);
    /// <summary>
    /// Shards and cracks must come from the same directions, or the pig would not break along its
    /// cracks.
    /// </summary>
    private static readonly MeshFracturer fracturer = new(22);

    /// <summary>Where the cracks begin, on the side that the player sees.</summary>
    private static readonly Vector3 impact = new(-1.1f, 0.5f, 0.4f);

    /// <summary>
    /// A speed of 0 keeps the Crack state from advancing by itself, so the cracks grow only when
    /// its time is set from outside.
    /// </summary>
    private static readonly AnimatorController states = new(
        new AnimatorLayer("Body", new AnimatorState("Idle", new Clip(2.2f, Breathe, loops: true))),
        new AnimatorLayer("Cracks", new AnimatorState("Crack", new Clip(1, ShowCracks)) { Speed = 0 })
    );

    /// <param name="view">The image that displays the camera's texture; it should fill the window.</param>
    /// <returns>The root object, inactive. The pig's mesh is built on its first activation.</returns>
    public static SceneObject Build(RawImage view, out PiggyBankBreaker breaker)
    {
        var stage = new SceneObject("Pig Stage") { Transform = { LocalPosition = position } };
        // This has to precede the adding of OnFirstActivation; on an active stage the costly mesh
        // work would run during Build.
        stage.SetActive(false);
        AddCamera(stage, view);
        var pig = new SceneObject("Pig", stage.Transform);
        var pulse = new SceneObject("Pulse", pig.Transform);
        // The model faces +z and the camera stands at -z, so 180 degrees would show the pig
        // head-on; the other 35 give a three-quarter view.
        var model = new SceneObject("Model", pulse.Transform) { Transform = { LocalRotation = Angles.Yaw(215) } };
        var shards = model.Add<ShardedMesh>();
        model.Add<OnFirstActivation>(first => first.Run = () => AddShards(shards));
        breaker = pig.Add<PiggyBankBreaker>(b =>
        {
            // The shards are still empty here. The first curve below rises from 0 to 1 and falls
            // back, so a pulse ends at the size it began with; the second starts fast and slows,
            // reaching about 0.67 at half time.
            b.mesh = shards;
            b.pigAnim = pig.Add<Animator>(static a => a.Controller = states);
            b.scaleTransform = pulse.Transform;
            b.numTapsRequiredToBreak = Taps;
            b.totalScaleTime = 0.2f;
            b.explodeTime = 0.9f;
            b.scaleIncreaasePercentage = 0.12f;
            b.scaleCurve = static t => MathF.Sin(t * MathF.PI);
            b.explodeScaleCurve = static t => 1 - MathF.Pow(1 - t, 1.6f);
            b.coinsPs = CoinSpray(stage, count: 4, (6, 9), spread: 35, height: 1.2f);
            b.coinExplosion = CoinSpray(stage, count: 60, (4, 13), spread: 110, height: 0);
            b.rays = [.. Enumerable.Range(0, RayGroups).Select(group => Rays(stage.Transform, group))];
            b.Shadow = Shadow(stage.Transform);
        });
        // Maps progress to four clips: 0 gives clip 1, 0.5 gives clip 2 and 1 gives clip 4. A
        // factor of 4 would ask for a fifth clip at the end.
        breaker.onTapped.AddPersistent(static progress => SoundManager.PlayClip($"pig-crack-{1 + (int)(progress * 3.99f)}"));
        breaker.onBurst.AddPersistent(static () => SoundManager.PlayClip("pig-burst"));
        // The cracks are hidden by scale because ShowCracks controls the active flag of each step.
        // The lookup waits for the event, since the object does not exist before the first
        // activation.
        breaker.onBurst.AddPersistent(() => model.Transform.Find("Cracks")!.LocalScale = Vector3.Zero);
        breaker.onReset.AddPersistent(() => model.Transform.Find("Cracks")!.LocalScale = Vector3.One);
        return stage;
    }

    /// <summary>Keeps the pig's size and place among the screen's other elements.</summary>
    /// <param name="height">The height of the camera's image, in canvas units.</param>
    /// <param name="offset">How far the image's centre is above that of the other elements, in canvas units.</param>
    public static void FitCamera(SceneObject stage, float height, float offset)
    {
        var camera = stage.GetInChildren<Camera>()!;
        // Half the height times CanvasUnit is the tangent of half the angle: a height of 1080
        // gives about 20 degrees. A taller image thus shows more of the scene and leaves the pig's
        // size unchanged.
        camera.FieldOfView = 2 * MathF.Atan(height / 2 * CanvasUnit) * Angles.ToDegrees;
        var up = Vector3.Transform(Vector3.UnitY, camera.Transform.LocalRotation);
        // An offset of 100 units raises the camera by about 0.49, which lowers the pig in the
        // image. Starting from cameraPosition keeps repeated calls from adding up.
        camera.Transform.LocalPosition = cameraPosition + (up * offset * CanvasUnit * CameraDistance);
    }

    private static void AddCamera(SceneObject stage, RawImage view)
    {
        var cameraObject = new SceneObject("Camera", stage.Transform)
        {
            Transform = { LocalPosition = cameraPosition, LocalAngles = new Vector3(12, 0, 0) },
        };
        var camera = cameraObject.Add<Camera>(static c =>
        {
            // The 1 by 1 target is a placeholder until OnResolutionChanged delivers a texture. The
            // background below has zero alpha, so the window shows around the pig.
            c.Target = new RenderTarget(1, 1);
            c.RendersEveryFrame = true;
            c.Background = Color.White.WithAlpha(0);
            c.Daylight = new Daylight();
            c.Near = 0.5f;
            c.Far = 24;
            c.UsesShadowMaps = false;
        });
        cameraObject
            .Add<PigRenderCanera>(r => r.cameraTarget = camera)
            .OnResolutionChanged.AddPersistent(texture => view.Texture = texture);
    }

    private static void AddShards(ShardedMesh model)
    {
        foreach (var (index, (center, mesh)) in fracturer.Split(Shape.Of(PigModel.Whole)).Index())
        {
            var shard = Shape.CreateObject("Shard", mesh, model.Transform).Transform;
            // Puts back the centre that the fracturer subtracted from the mesh.
            shard.LocalPosition = center;
            // The index varies the values without randomness, so the pig breaks the same way each
            // time. Shard 7 gets its centre times 4 and the angles 199, 111 and 103.
            model.AddShard(
                shard,
                center * (3 + (index % 3)),
                new Vector3(140 + (index * 37 % 200), index * 53 % 260, 200 - (index * 71 % 400))
            );
        }

        var cracks = new SceneObject("Cracks", model.Transform);
        // Only the nearest two thirds of the seams become cracks; the far side is never visible.
        var seams = fracturer.Seams(Shape.Of(PigModel.Body)).OrderBy(static seam => Vector3.Distance(seam.From, impact)).ToArray();
        // Adding 1 to the chunk size keeps it above zero and the number of groups within
        // CrackSteps. With 200 seams, 133 are used in chunks of 13, which makes 11 groups, the
        // nearest to the impact first.
        foreach (var (step, group) in seams[..(seams.Length * 2 / 3)].Chunk((seams.Length * 2 / 3 / CrackSteps) + 1).Index())
        {
            Shape.CreateObject(
                $"Crack {step}",
                Shape.Of(mesh => Array.ForEach(group, seam => mesh.Tube([seam.From, seam.To], static _ => 0.026f, Color.Hex(0x7A2745), 4))),
                cracks.Transform
            );
        }
    }

    private static void Breathe(Rig rig, float time) =>
        rig["Model"].Squash(1 + (0.018f * Motion.Wave(time))).Rotate(0, 3 * MathF.Cos(time * MathF.Tau), 0);

    private static void ShowCracks(Rig rig, float time)
    {
        // A time of 0.25 shows cracks 0 to 2, and rounding absorbs small float errors in it. The
        // null check covers steps for which no crack exists.
        for (var step = 0; step < CrackSteps; step++)
            rig[$"Crack {step}"].Object?.SetActive(step < MathF.Round(time * Taps));
    }

    private static Particles CoinSpray(SceneObject stage, int count, (float, float) speed, float spread, float height)
    {
        var coins = stage.AddParticles(p =>
        {
            p.Mesh = Coins.Coin;
            p.PlaysOnEnable = false;
            p.Burst = count;
            p.Speed = speed;
            p.Spread = spread;
            p.Gravity = 15;
            p.MaxSpin = 600;
            p.Size = (0.6f, 1);
            p.Life = (1.1f, 1.6f);
        });
        coins.Transform.LocalPosition = new Vector3(0, height, 0);
        return coins;
    }

    /// <summary>Builds one group of three of the twelve light rays behind the pig.</summary>
    private static SceneObject Rays(Transform stage, int group)
    {
        static Vector3 Tip(float degrees) =>
            new Vector3(MathF.Sin(degrees * Angles.ToRadians), MathF.Cos(degrees * Angles.ToRadians), 0) * 5.5f;
        // Each beam is a triangle 16 degrees wide. Group 0 points to 15, 135 and 255 degrees and
        // the next group lies 30 degrees further, so the four groups interleave evenly.
        Vector3[] corners =
        [
            .. Enumerable
                .Range(0, 3)
                .Select(beam => (beam * 120f) + (group * 30) + 15)
                .SelectMany(static angle => (Vector3[])[Vector3.Zero, Tip(angle - 8), Tip(angle + 8)]),
        ];
        // Corners at the origin are opaque and the tips transparent, which makes the light fade
        // outwards.
        var light = Color.Hex(0xFFE98A);
        var rays = Shape.CreateObject(
            "Rays",
            new MeshData
            {
                Positions = corners,
                Normals = [.. corners.Select(static _ => -Vector3.UnitZ)],
                Colors = [.. corners.Select(corner => light.WithAlpha(corner == Vector3.Zero ? 1 : 0).Packed)],
                SwayAndEmission = new Vector2[corners.Length],
            },
            stage
        );
        rays.Transform.LocalPosition = new Vector3(0, -0.5f, 2.2f);
        rays.Get<MeshRenderer>()!.Material = new Material { IsUnlit = true, IsTransparent = true };
        rays.SetActive(false);
        return rays;
    }

    private static SceneObject Shadow(Transform stage)
    {
        // The disc lies 0.02 below the feet, which end at y -1.4, so the two surfaces do not
        // coincide.
        var shadow = Shape.CreateObject(
            "Shadow",
            Shape.Of(static mesh => mesh.Disc(new Vector3(0, -1.42f, 0), 1.6f, Color.White, 32)),
            stage
        );
        shadow.Get<MeshRenderer>()!.Material = new Material(Color.Hex(0x0A2C42)) { IsUnlit = true };
        return shadow;
    }
}
