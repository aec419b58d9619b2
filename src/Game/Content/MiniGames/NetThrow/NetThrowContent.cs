/*
 * Assembles a net game from a root on one of the floats, a debris spawner and a thrower, and hands
 * the last two to NetThrowMinigame. The root's rotation defines the throwing and drifting axes, so
 * everything placed below it uses the same local coordinates on both floats. The debris templates
 * are static and shared by both games, as is the one screen from BuildShared. The wake's trail,
 * splash and foam are created here, while NetThrowEffects moves them with the net each frame.
 */
using Driftrow.Content.Effects;
using Driftrow.Content.Models;
using Driftrow.Content.Scenes;
using Driftrow.Content.Tables;
using static DebrisType;
using static Driftrow.Content.MiniGames.Props;

namespace Driftrow.Content.MiniGames.NetThrow;

/// <summary>Builds the net games on the eastern and the northern float, their debris, and the net racks on the raft.</summary>
internal sealed class NetThrowContent : MinigameContent
{
    /// <summary>
    /// The debris speed. The spawner pre-fills 200 seconds of drift, which at this speed covers 70 units centred on the float.
    /// </summary>
    private const float DriftSpeed = 0.35f;

    /// <summary>
    /// Debris starts at x = 33 and drifts along -x, so the 70 units of pre-filled drift end at x =
    /// -37, on the other side of the thrower.
    /// </summary>
    private const float SpawnDistanceUpstream = 33;

    /// <summary>The band of sea in which debris drifts, as distances from the thrower.</summary>
    private const float NearestDebris = 4.5f,
        FurthestDebris = 35;

    /// <summary>
    /// Two shapes per object class. The class selects the spawn zone and the resource is what the
    /// piece yields, so the two fish share a class but differ in resource.
    /// </summary>
    private static readonly DebrisTemplate[] debris =
    [
        CreateDebrisTemplate(ObjectClass.WOOD, ResourceManager.Type.WOOD, DebrisModels.Plank),
        CreateDebrisTemplate(ObjectClass.WOOD, ResourceManager.Type.WOOD, DebrisModels.Log),
        CreateDebrisTemplate(ObjectClass.PLASTIC, ResourceManager.Type.PLASTIC, DebrisModels.Bottle),
        CreateDebrisTemplate(ObjectClass.PLASTIC, ResourceManager.Type.PLASTIC, DebrisModels.Canister),
        CreateDebrisTemplate(ObjectClass.METAL, ResourceManager.Type.TIN, DebrisModels.Can),
        CreateDebrisTemplate(ObjectClass.METAL, ResourceManager.Type.TIN, DebrisModels.Drum),
        CreateDebrisTemplate(ObjectClass.FISH, ResourceManager.Type.FISH, DebrisModels.Sardine),
        CreateDebrisTemplate(ObjectClass.FISH, ResourceManager.Type.BIGFISH, DebrisModels.Snapper),
    ];

    public override void BuildShared() => NetThrowScreen.Build();

    public override SceneObject BuildGame(RaftMinigame minigame)
    {
        // The throw goes along the +z axis of the game's root, and the debris drifts along its -x axis.
        var isEast = minigame.id == RaftMinigame.ID.NET_THROW;
        // The game with the id NET_THROW goes to the eastern float, and any other id to the
        // northern one.
        var root = Anchor("Net Throw", null, isEast ? Floats.East : Floats.North, new Vector3(0, isEast ? 90 : 0, 0));
        Model("Gear", NetModels.Gear, root);
        // The direction is in world axes and has to change together with the root's angle: a yaw
        // of 90 degrees turns the root's -x into world +z, which is FORWARD, while the unturned
        // root keeps -x, which is LEFT.
        var spawner = Spawner(root, isEast ? DebrisSpawner.Direction.FORWARD : DebrisSpawner.Direction.LEFT);
        var thrower = Thrower(root);
        return root
            .Object.Add<NetThrowMinigame>(game =>
            {
                game.spawner = spawner;
                game.netCharacter = thrower;
            })
            .Object;
    }

    public override void AddProps(MinigameRow row, RaftMinigame minigame, Transform floor) =>
        AddObstacle(Model("Net Rack", NetModels.Rack, floor, BehindZone(row, 1.1f)), width: 1.7f, depth: 0.3f);

    /// <summary>
    /// The method's name becomes the name of the template and of the piece, so pass a named method
    /// as the recipe, not a lambda.
    /// </summary>
    private static DebrisTemplate CreateDebrisTemplate(
        ObjectClass objectClass,
        ResourceManager.Type resource,
        Action<MeshBuilder> recipe
    ) =>
        new(
            new DebrisType { objectClass = objectClass },
            new Template(
                recipe.Method.Name,
                () =>
                {
                    var piece = new SceneObject(recipe.Method.Name) { Layer = Layers.Of("Fish") };
                    piece.Add<MeshRenderer>(renderer =>
                    {
                        renderer.Mesh = Mesh(recipe);
                        renderer.CastsShadow = false;
                    });
                    // The net's trigger has a radius of 1.75 - 0.3 = 1.45, so a piece touches it
                    // once their centres are less than 1.8 apart horizontally.
                    piece.Add<CircleCollider>(static collider => collider.Radius = 0.35f);
                    piece.Add<NetDebris>(item =>
                    {
                        item.resourceType = resource;
                        item.speed = DriftSpeed;
                    });
                    return piece;
                }
            )
        );

    private static DebrisSpawner Spawner(Transform root, DebrisSpawner.Direction direction) =>
        new SceneObject("Debris", root).Add<DebrisSpawner>(spawner =>
        {
            // Both anchors share one x and differ only in z, so the spawn zone is a line across
            // the drift. As children of the spawner they turn with the root.
            var near = Anchor("Near", spawner.Transform, new Vector3(SpawnDistanceUpstream, Sea.Level, NearestDebris));
            var far = Anchor("Far", spawner.Transform, new Vector3(SpawnDistanceUpstream, Sea.Level, FurthestDebris));
            spawner.direction = direction;
            spawner.debris = [.. debris];
            spawner.spawnZones =
            [
                .. Enum.GetValues<ObjectClass>()
                    .Select(objectClass => new DebrisSpawner.SpawnZone
                    {
                        objectClass = objectClass,
                        min = near,
                        max = far,
                    }),
            ];
        });

    private static NetThrowCharacter Thrower(Transform root)
    {
        var actor = MinigameActor.Build(RaftMinigame.ID.NET_THROW, root).Object;
        // The wake hangs from the root, not from the actor, so the thrower's own movements don't
        // drag it along.
        var wake = Anchor("Wake", root).Object;
        var thrower = actor.Add<NetThrowCharacter>();
        thrower.throwDirection = actor.Transform;
        thrower.sensitivty = 30;
        thrower.particlesRateOverDistance = 5;
        thrower.line = actor.Add<LineRenderer>(static rope =>
        {
            rope.Width = 0.06f;
            rope.Material = new Material(Palette.Rope);
            rope.CastsShadow = false;
        });
        thrower.trail = wake.Add<TrailRenderer>(static trail =>
        {
            // The trail is as wide as the open net, 3.5 units, and the two foam emitters sit on
            // its edges.
            trail.Width = NetModels.Radius * 2;
            trail.Time = 2.2f;
            // The trail stays off until other code switches it on, and so does the splash, which
            // does not play on enable.
            trail.IsEmitting = false;
        });
        thrower.trail.Material.Color = Color.White.WithAlpha(0.4f);
        thrower.SplashParticle = wake.AddParticles(static p =>
        {
            p.Colors = ParticleAssets.Water;
            p.Burst = 60;
            p.Spread = 35;
            p.Gravity = 11;
            p.PlaysOnEnable = false;
            p.Speed = (3, 7);
            p.Size = (0.2f, 0.5f);
            p.Life = (0.6f, 1.1f);
            p.Radius = NetModels.Radius;
        });
        thrower.trails = [Foam(wake, -1), Foam(wake, 1)];
        // Add this after NetThrowCharacter, which the effects look up on the same object when they
        // are created. They also need the wake from their first frame on.
        actor.Add<NetThrowEffects>(effects => effects.Wake = wake.Transform);
        // The state is read through the delegate, so the sound follows the spinning without any
        // call from the thrower.
        LoopingSound.Add(actor.Transform, "net-whirl", () => thrower.state == NetThrowCharacter.State.SPINNING);
        return thrower;
    }

    /// <summary>
    /// The side is -1 or 1 and puts the emitter at x = -1.75 or 1.75.
    /// </summary>
    private static Particles Foam(SceneObject wake, int side) =>
        Anchor("Foam", wake.Transform, new Vector3(side * NetModels.Radius, 0, 0))
            .Object.AddParticles(static p =>
            {
                p.Colors = ParticleAssets.Water;
                p.Loops = true;
                p.Gravity = 1;
                p.Drag = 2;
                p.Spread = 80;
                p.Speed = (0.4f, 1.2f);
                p.Size = (0.2f, 0.45f);
                p.Life = (0.6f, 1.2f);
                p.Radius = 0.25f;
            });
}
