/*
 * Combines mesh recipes, swim animations and spawn depths into the lists of fish that the sea
 * games draw from. Each entry holds a template whose factory creates a root object, a "Body" part
 * below it and, if there is a limb recipe, a "Limbs" part below the body. The animation poses look
 * the parts up by these names, so both sides must change together. Entries with the same movement
 * share one controller.
 */
using static Driftrow.Content.Models.Animals.Motion;
using static ResourceManager.Type;

namespace Driftrow.Content.MiniGames;

/// <summary>The kinds of fish in diving and fishing, each with its model, animation and minimum depth.</summary>
internal static class FishCatalog
{
    private const string Swim = "Swim";

    /// <summary>
    /// The tail turns against the body and 0.1 of a cycle ahead of it. As a child of the body it
    /// also inherits the body's own 9 degrees of swing.
    /// </summary>
    private static readonly AnimatorController wag = SwimController(
        0.55f,
        static (rig, time) =>
        {
            rig["Body"].Rotate(0, 9 * Wave(time), 0).Move(0, 0.05f * Wave(time));
            rig["Limbs"].Rotate(0, -34 * Wave(time + 0.1f), 0);
        }
    );

    private static readonly AnimatorController paddle = SwimController(
        0.6f,
        static (rig, time) =>
        {
            rig["Body"].Rotate(8 * Wave(time), 0, 0).Move(0, 0.08f * Wave(time * 2));
            rig["Limbs"].Rotate(-16 * Wave(time), 0, 0);
        }
    );

    private static readonly AnimatorController pulse = SwimController(
        1.1f,
        static (rig, time) =>
        {
            rig["Body"].Move(0, 0.22f * Wave(time)).Squash(1 + (0.08f * Wave(time + 0.2f)));
            rig["Limbs"].Squash(1 + (0.3f * Wave(time + 0.2f)));
        }
    );

    /// <summary>
    /// As time goes from 0 to 1 the body makes one full turn and five pulses. Whole numbers of both
    /// let the loop restart without a jump.
    /// </summary>
    private static readonly AnimatorController spin = SwimController(
        5,
        static (rig, time) => rig["Body"].Rotate(360 * time, 0, 0).Scale(1 + (0.06f * Wave(time * 5)))
    );

    private static readonly AnimatorController glide = SwimController(
        1.8f,
        static (rig, time) =>
        {
            rig["Body"].Rotate(4 * Wave(time), 0, 0).Move(0, 0.15f * Wave(time + 0.25f));
            rig["Limbs"].Rotate(-16 * Wave(time), 0, 0);
        }
    );

    /// <summary>
    /// Each call creates new entries and templates for the given size. Joints are given in the
    /// units of the unscaled body mesh; the big fish has its enlargement built into the mesh, so
    /// its tail joint moves out as well, from -0.72 to -0.72 * 1.45 = -1.044.
    /// </summary>
    public static List<CollectableFish> Catchable(float size) =>
        [
            CreateFish(FISH, depth: 0, size, FishModels.BlueFish, FishModels.YellowTail, wag, FishModels.TailRoot),
            CreateFish(FISH, depth: 0, size, FishModels.Clownfish, FishModels.OrangeTail, wag, FishModels.TailRoot),
            CreateFish(FISH, depth: 14, size, FishModels.PinkFish, FishModels.YellowTail, wag, FishModels.TailRoot),
            CreateFish(CRAB, depth: 20, size, ShellfishModels.Crab, ShellfishModels.CrabLimbs, paddle),
            CreateFish(OCTOPUS, depth: 32, size, ShellfishModels.Octopus, ShellfishModels.OctopusArms, pulse),
            CreateFish(BIGFISH, depth: 45, size, FishModels.BigFish, FishModels.BigTail, wag, FishModels.TailRoot * FishModels.BigSize),
            CreateFish(LOBSTER, depth: 55, size, ShellfishModels.Lobster, ShellfishModels.LobsterTail, paddle),
            CreateFish(STARFISH, depth: 80, size, ShellfishModels.Starfish, null, spin),
        ];

    public static List<CollectableFish> Background() =>
        [
            CreateFish(FISH, depth: 0, size: 1, BackgroundFishModels.School, null, glide),
            CreateFish(FISH, depth: 15, size: 1, BackgroundFishModels.Turtle, BackgroundFishModels.TurtleFlippers, glide),
            CreateFish(
                FISH,
                depth: 35,
                size: 1,
                BackgroundFishModels.Whale,
                BackgroundFishModels.WhaleTail,
                glide,
                BackgroundFishModels.WhaleTailRoot
            ),
        ];

    /// <summary>
    /// The only state is named Swim, the name that CreateFish plays.
    /// </summary>
    private static AnimatorController SwimController(float seconds, Pose pose) =>
        new(new AnimatorState(Swim, new Clip(seconds, pose, loops: true)));

    /// <summary>
    /// Creates a kind of fish from a body mesh and an optional tail or limb mesh that pivots at <paramref name="joint"/>.
    /// </summary>
    private static CollectableFish CreateFish(
        ResourceManager.Type resource,
        float depth,
        float size,
        Action<MeshBuilder> body,
        Action<MeshBuilder>? limbs,
        AnimatorController controller,
        Vector3 joint = default
    ) =>
        new()
        {
            resourceType = resource,
            minimumSpawnDepth = depth,
            fishTemplate = new Template(
                body.Method.Name,
                () =>
                {
                    var fish = new SceneObject(body.Method.Name);
                    var trunk = Part("Body", body, fish.Transform);
                    // Scales the body part rather than the mesh, so that all sizes share the
                    // cached mesh. The limbs hang below this part, so they and their joint offset
                    // scale with it.
                    trunk.LocalScale = new Vector3(size);
                    if (limbs != null)
                        Part("Limbs", limbs, trunk).LocalPosition = joint;
                    // The random start keeps fish that share a controller from swimming in step.
                    fish.Add<Animator>(a => a.Controller = controller).Play(Swim, Chance.Value);
                    return fish;
                }
            ),
        };

    /// <summary>
    /// The renderer and the fish layer sit on the part, while the root object only carries the
    /// animator.
    /// </summary>
    private static Transform Part(string name, Action<MeshBuilder> recipe, Transform parent)
    {
        var part = new SceneObject(name, parent) { Layer = Layers.Of("Fish") };
        part.Add<MeshRenderer>(r =>
        {
            // The cache is keyed by the recipe's method, so a recipe must not depend on captured
            // values: two closures of the same method would get the same mesh.
            r.Mesh = Props.Mesh(recipe);
            r.CastsShadow = false;
        });
        return part.Transform;
    }
}
